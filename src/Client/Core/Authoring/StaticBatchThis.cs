namespace QarnUtility;

/// <summary>Marks scenery that never moves. Drawing needs no such hint.</summary>
public class StaticBatchThis : Component;
