namespace GameUI;

/// <summary>The top bar of all guild menus. It takes a player who is expelled meanwhile to the join board.</summary>
public sealed class GuildBoardTop : BaseItem
{
    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnKickout, EventEnum.Guild_OnKickout);

    static void OnKickout(EventEnum type, object[] args) => GuildScreens.ShowJoinBoard();
}
