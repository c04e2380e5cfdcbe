namespace GameUI;

/// <summary>A row of a ladder's history. Its template takes the look "log-row".</summary>
public class BattleLogItem : ListCell<BattleLog>
{
    /// <summary>For a win and for a loss.</summary>
    static readonly string[] strWinIcon = ["Icon_Arena_Win", "Icon_Arena_Fail"];
    static readonly string[] strWinArrow = ["Icon_UI_Arrow_Right_Green", "Icon_UI_Arrow_Right_Red"];

    public CommonPlayerIcon icon;
    public Image sprWinIcon;
    public Image sprWinArrow;
    public Text labChangeRanking;
    public Text labName;
    public Text labPastTime;

    /// <param name="change">The places or points that were won or lost.</param>
    protected void Show(int change)
    {
        var result = info.Win ? 0 : 1;
        sprWinIcon.Sprite = AtlasManager.GetSprite(strWinIcon[result]);
        sprWinArrow.Sprite = AtlasManager.GetSprite(strWinArrow[result]);
        // The template turns the arrow upwards, so the mirrored one points down.
        sprWinArrow.Place.LocalScale = new(info.Win ? 1 : -1, 1, 1);
        sprWinArrow.Object.Active = labChangeRanking.Object.Active = change != 0;
        labChangeRanking.Value = $"{Math.Abs(change)}";
        icon.SetData(info.Enemy);
        labName.Value = PlayerText.Line(info.Enemy.GetNickName());
        labPastTime.Value = $"{CommonUtil.GetSingleTime(info.TimeBefore)}前";
    }
}
