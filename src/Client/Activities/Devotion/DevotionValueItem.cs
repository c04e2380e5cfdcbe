namespace GameUI;

/// <summary>The reward box at one threshold. A tap shows what it holds.</summary>
public sealed class DevotionValueItem : Component, IPointerClick
{
    public Text txtValue;

    /// <summary>One look for each position on the bar.</summary>
    public SceneObject[] Icons = [];
    public SceneObject[] OpenIcons = [];

    List<RewardItemInfo> rewardList = [];
    int pos;

    public void SetItemData(List<RewardItemInfo> _rewardList, int pos, int value)
    {
        this.pos = pos;
        if (pos >= Icons.Length)
            return;
        txtValue.Value = $"{value}";
        rewardList = _rewardList;
        for (var i = 0; i < Icons.Length; i++)
            Icons[i].Active = i == pos;
    }

    /// <summary>Opens the box whose rewards have gone out by letter.</summary>
    public void ShowReached(bool isReached)
    {
        if (pos >= Icons.Length || pos >= OpenIcons.Length)
            return;
        Icons[pos].Active = !isReached;
        OpenIcons[pos].Active = isReached;
    }

    public void OnPointerClick(PointerEvent e) => DevotionRewardDialog.Show("爱的供养奖励", rewardList, "当热爱值达到一定值的时候就可领取下面的奖励了哦");
}
