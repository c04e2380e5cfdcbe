namespace GameUI;

/// <summary>The world boss's entry in the city.</summary>
public sealed class WorldBossName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.WorldBoss.GetFunc();
    public override NotifyMark? GetNotifyMark() => null;

    public void Show() => WorldBossBoard.Show();
}
