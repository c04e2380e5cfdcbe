namespace GameUI;

/// <summary>A tab of the formation board that filters the hero list.</summary>
public sealed class FightPrepareTagButton : Component, IPointerClick
{
    public FightPrepareTagType tagType;

    /// <summary>Null on the tab for mercenaries, which can't be chosen.</summary>
    public TextToggle? togHeroType;
    public ToggleGroup groHeroType;

    CareerData? data;

    protected override void OnEnabled()
    {
        if (!togHeroType)
            return;
        togHeroType.Group = groHeroType;
        togHeroType.On = tagType == FightPrepareTagType.All;
    }

    public void SetData(CareerData career, bool isShown)
    {
        data = career;
        togHeroType!.Text = career.Name;
        if (isShown)
            togHeroType.On = true;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (tagType == FightPrepareTagType.Merrcenary)
        {
            TextTip.Show("功能尚未开放");
            return;
        }
        togHeroType!.On = true;
        FightPrepareBoard.instance!.SetHeroListData(data);
    }
}
