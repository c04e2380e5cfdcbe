/*
 * Shows the held activity's rank rewards in one of two layouts. SetData counts the ranges: if they
 * fit the fixed rows of Itemlist, those are filled, otherwise the loop list takes them all.
 */
namespace GameUI;

/// <summary>Lists what each range of ranks receives: a few in fixed rows, more in a list.</summary>
public sealed class LimitRankRewardDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_LimitRankRewardDialog,
        [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/LimitHero/LimitRankRewardDialog"]);

    public LoopListContent looplistRankReward;
    public SceneObject goSimpleItems;
    public SceneObject goLooplist;
    public List<LimitHeroRankRewardItem> Itemlist = [];

    public static void Show() => UI.Dialog.ShowUI<LimitRankRewardDialog>(ThisInfo);

    public override void SetData()
    {
        var rows = Client.LimitHero.LimitHeroInfo?.RankItems ?? [];
        // With 3 fixed rows, 3 ranges use them and 4 switch to the list; no activity counts as 0
        // ranges.
        goSimpleItems.Active = rows.Count <= Itemlist.Count;
        goLooplist.Active = !goSimpleItems.Active;
        if (goLooplist.Active)
        {
            looplistRankReward.setData(rows);
            return;
        }
        for (var i = 0; i < Itemlist.Count; i++)
        {
            // Spare rows are hidden, such as the third when there are 2 ranges.
            Itemlist[i].Object.Active = i < rows.Count;
            if (i < rows.Count)
                Itemlist[i].SetItemData(rows[i]);
        }
    }
}
