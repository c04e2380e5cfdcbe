namespace GameUI;

/// <summary>A hero in either list of <see cref="WorldBossTeamBoard"/>. A tap moves the hero into the team or out of it.</summary>
public sealed class WorldHeroListItem : ListCell<HeroInfo>, IPointerClick
{
    public CommonHeroIconBase heroIcon;
    public SceneObject goSelected;

    static WorldBossTeamBoard Board => WorldBossTeamBoard.instance!;

    bool IsPicked => Board.rightList.Contains(info);

    public override void RefreshData()
    {
        heroIcon.SetData(info);
        goSelected.Active = IsPicked && Object.GetAbove<LoopListContent>() == Board.leftPanel;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (IsPicked)
            Board.RemoveHero(info);
        else
            Board.AddHero(info);
    }
}
