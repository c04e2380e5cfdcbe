namespace GameUI;

/// <summary>One entry of the formation board's hero list.</summary>
public sealed class FightHeroData(HeroInfo hero)
{
    public readonly HeroInfo heroInfo = hero;

    /// <summary>The hero is in the team, or being dragged.</summary>
    public bool isSelect;

    /// <summary>The hero's slot at the time when the list was built, or -1.</summary>
    public int teamIndex = -1;
    public HeroIconFlyItem? flyIcon;

    /// <summary>The cell that shows this entry, or null while it is scrolled away.</summary>
    public SceneObject? listGO;
}
