namespace GameClient;

/// <summary>The battle power of all heroes. No event announces it, so it is noticed when the owner checks.</summary>
public sealed class AtBattlePointChecker : TaskChecker
{
    public override int TaskProgress => Client.Me.GetTotalBattlePower();
}
