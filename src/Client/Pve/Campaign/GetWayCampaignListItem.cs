/*
 * Draws a stage or a trial from the data of its own type, and on a tap opens the matching board if
 * it is unlocked.
 */
namespace GameUI;

/// <summary>A stage or trial that drops an item. A tap leads to its map.</summary>
public sealed class GetWayCampaignListItem : ListCell<MapData?>, IPointerClick
{
    public Image imgIcon;
    public Text txtDesc;

    public MapData? data => info;

    public override void RefreshData() => Refresh();

    public void Refresh()
    {
        // Null or another kind of map matches neither branch and leaves the cell as it was.
        if (data is CampaignData stage)
            Show(stage.Icon!, stage.MapName, stage.MyInfo!.Unlocked);
        else if (data is TrialData trial)
            Show(trial.Icon, trial.MapName, trial.MyInfo!.Unlocked);
    }

    void Show(SpriteData icon, string name, bool unlocked)
    {
        imgIcon.Sprite = AtlasManager.GetSprite(icon);
        txtDesc.Value = name;
        PlaxoGrey.SetGreyMaterailAll(imgIcon, !unlocked);
    }

    public void OnPointerClick(PointerEvent e)
    {
        // A missing MyInfo fails these patterns just as a locked map does, so both end at the text
        // tip.
        if (data is CampaignData { MyInfo: { Unlocked: true } stage })
            AdventureWorldBoard.Show(stage, false);
        else if (data is TrialData { MyInfo.Unlocked: true } trial)
            TrialsLevelBoard.Show(trial.Chapter);
        else
            TextTip.Show("关卡未解锁");
    }
}
