/*
 * Opens the tab of join requests and, where ApplyMasterState allows it, offers the master's seat
 * for gems. A click asks for confirmation, and Apply then sends the application and opens the hall
 * on success.
 */
namespace GameUI;

/// <summary>The tab of the join requests. To everybody but the master it also offers the master's seat.</summary>
public sealed class GuildRequestListButton : Component, IPointerClick
{
    public TextToggle toggle;
    public SceneObject redPoint;

    protected override void OnEnabled()
    {
        // OnDisabled removes this handler again; without that, each enabling would add another
        // one.
        Client.Guild.NewRequestMark.OnChange += SetRedPoint;
        toggle.Text = Client.Me.Guild?.ApplyMasterState == GuildOperationState.OK ? "申请帮主" : "入帮申请";
    }

    protected override void OnDisabled() => Client.Guild.NewRequestMark.OnChange -= SetRedPoint;

    public void SetRedPoint(bool isShow) => redPoint.Active = isShow;

    public void OnPointerClick(PointerEvent e)
    {
        // The tab is selected whatever the state is; only the message that follows depends on it.
        toggle.On = true;
        var cost = Client.Guild.ApplyMasterCost;
        var state = Client.Me.Guild!.ApplyMasterState;
        if (state == GuildOperationState.OK)
            GuildNoticeTip.Show(new($"是否花费{cost}元宝申请成为帮主？", Apply) { IsFocusNo = true });
        else if (state == GuildOperationState.NoGem)
            GuildNoticeTip.Show(new($"申请帮主需花费{cost}元宝，您的元宝不足!\n是否充值？", DiamondDialog.Show) { IsFocusNo = true });
        else
            GuildCallBackMsg.ShowCallBack(state);
    }

    static void Apply()
    {
        // Gems may have been spent while the question was open, so they are counted again. With a
        // cost of 500, a player with 499 gets the DiamondDialog and no request is sent, while 500
        // is enough.
        if (Client.Me.Gem.Amount < Client.Guild.ApplyMasterCost)
        {
            DiamondDialog.Show();
            return;
        }
        Client.Me.Guild?.ApplytoMaster(GuildCallBackMsg.OnSuccess(() =>
        {
            TextTip.Show("恭喜您已成为新任帮主");
            GuildBoard.Show();
        }));
    }
}
