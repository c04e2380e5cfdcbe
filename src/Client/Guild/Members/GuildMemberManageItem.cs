namespace GameUI;

/// <summary>A row of the management page; it opens the member's change-post dialog.</summary>
public sealed class GuildMemberManageItem : GuildMemberRow
{
    public Text labTime;

    public override void SetItemData()
    {
        base.SetItemData();
        labTime.Value = $"最后在线时间：{CommonUtil.GetSingleTime(info.LoginTimeBefore)}前";
    }

    public void Open() => GuildChangePostDialog.Show(info);
}
