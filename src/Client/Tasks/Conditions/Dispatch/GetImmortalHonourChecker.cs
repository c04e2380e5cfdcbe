namespace GameClient;

/// <summary>Sums the gains of honour; losses are not taken off.</summary>
public sealed class GetImmortalHonourChecker() : CountingChecker(EventEnum.Player_HonourChange)
{
    protected override int Amount(EventEnum eventType, object[] args) => args is [int before, int after, ..] ? after - before : 0;
}
