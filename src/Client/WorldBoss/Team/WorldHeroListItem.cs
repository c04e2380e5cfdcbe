namespace GameUI;

/// <summary>A hero in either list of <see cref="WorldBossTeamBoard"/>. A tap moves the hero into the team or out of it.</summary>
public sealed class WorldHeroListItem : BaseLoopListItem, IPointerClick
{
    public CommonHeroIconBase heroIcon;
    public SceneObject goSelected;

    public HeroInfo info { get; private set; }

    static WorldBossTeamBoard Board => WorldBossTeamBoard.instance!;

    bool IsPicked => Board.rightList.Contains(info);

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = (HeroInfo)obj!;
        heroIcon.SetData(info);
        RefreshData();
    }

    public override void RefreshData() => goSelected.Active = IsPicked && Object.GetAbove<LoopListContent>() == Board.leftPanel;

    public void OnPointerClick(PointerEvent e)
    {
        if (IsPicked)
            Board.RemoveHero(info);
        else
            Board.AddHero(info);
    }
}
