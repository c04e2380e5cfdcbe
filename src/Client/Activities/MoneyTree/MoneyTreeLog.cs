namespace GameClient;

/// <summary>One shake, which paid <paramref name="Gold"/> × <paramref name="CritRate"/>.</summary>
public sealed record MoneyTreeLog(long Time, int Gold, int CritRate);
