namespace Tz4;

/// <inheritdoc/>
public sealed class StaticBatchThis : QarnUtility.StaticBatchThis;
