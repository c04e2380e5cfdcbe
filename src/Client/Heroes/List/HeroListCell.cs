/*
 * Draws what grid cells and wide rows have in common and handles their taps. RefreshData fills the
 * icon and the red point, lets the derived class draw the rest in Show, and then takes the tick
 * from the board. The board owns the ticks and IsSelect mirrors them, so a HeroListBoard instance
 * must exist while cells are drawn or tapped.
 */
namespace GameUI;

/// <summary>A hero in the <see cref="HeroListBoard"/>. A tap opens the hero, or ticks it in dismantle mode.</summary>
public abstract class HeroListCell : ListCell<HeroData>, IPointerClick
{
    public CommonHeroIconBase heroIcon;
    public CommonRedPoint redPoint;

    /// <summary>The tick, and the box that shows when the hero can be ticked.</summary>
    public SceneObject goSelect, goMultiSelect;

    public HeroData data => info;
    public bool IsSelect { get; set; }

    static HeroListBoard Board => HeroListBoard.instance!;

    public override void RefreshData()
    {
        if (data.MyInfo is not { } hero)
            return;
        Object.Name = $"{data.ID}";
        heroIcon.SetData(hero);
        redPoint.SetData(hero.NotifyMark);
        Show(hero);
        // Comes before SetSelected, because it may tick the hero that SetSelected then asks about.
        Board.TickByGrade(hero);
        SetCanMutiSelcet(Board.IsDefuse);
        SetSelected(Board.ContainsHero(hero));
    }

    protected abstract void Show(HeroInfo hero);

    public void SetSelected(bool isSelect) => goSelect.Active = IsSelect = isSelect;

    public void SetCanMutiSelcet(bool canSelect) =>
        goMultiSelect.Active = canSelect && data.MyInfo is { } hero && ModHero.GetDefuseRefusal(hero) == null;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (data.MyInfo is not { } hero)
            return;
        // A ticked hero can be unticked without a look at the refusal, which matters just for
        // adding.
        if (!Board.IsDefuse)
            CharacterBoard.Show(hero);
        else if (IsSelect)
            Board.RemoveDefuseHero(hero);
        else if (ModHero.GetDefuseRefusal(hero) is { } refusal)
            TextTip.Show(refusal);
        else
            Board.AddDefuseHero(hero);
        // Reads the result back from the board, so a refused hero stays without a tick.
        SetSelected(Board.ContainsHero(hero));
    }
}
