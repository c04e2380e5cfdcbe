/*
 * Shows one join request and sends the player's answer to it. Both buttons go through Confirm,
 * which asks first, then calls the request's Accept or Refuce and redraws the row when the answer
 * is back.
 */
namespace GameUI;

/// <summary>One join request with its two answers.</summary>
public sealed class GuildApplyRecordItem : ListCell<GuildRequestJoin>
{
    public CommonPlayerIcon playerIcon;
    public Text labTime;
    public SceneObject goButtons;
    public Text labButtonText;

    public override void RefreshData() => SetItemData();

    public void SetItemData()
    {
        playerIcon.SetData(info);
        labTime.Value = $"申请时间：{CommonUtil.GetSingleTime(info.RequestTimeBefore)}前";
        goButtons.Active = !info.IsDealt;
        labButtonText.Object.Active = info.IsDealt;
        labButtonText.Value = info.IsAccepted ? "已同意" : "已拒绝";
    }

    public void ShowCard() => ChatPlayerInfoDialog.Show(info);
    public void AgreeButton() => Confirm($"是否同意“{Nickname}”的入会申请？", info.Accept, "已同意申请", isRefusal: false);
    public void RefucedButton() => Confirm($"是否拒绝“{Nickname}”的入会申请？", info.Refuce, "已拒绝申请", isRefusal: true);

    string Nickname => PlayerText.Line(info.GetNickName());

    /// <summary>
    /// The send delegate is bound to the request when the button is pressed, so it still answers
    /// that request if the row shows another one by then.
    /// </summary>
    void Confirm(string question, Action<Action<GuildOperationState>> send, string done, bool isRefusal) => GuildNoticeTip.Show(new(question, () => send(state =>
    {
        if (GuildCallBackMsg.Passes(state))
            TextTip.Show(done);
        // The row may be gone by now. After a failure IsDealt is still false, so the buttons stay.
        if (this)
            SetItemData();
    })) { IsFocusNo = isRefusal, IsHarmless = !isRefusal });
}
