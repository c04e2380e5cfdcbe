/*
 * Draws a grid cell with the hero's coloured name and its state marks, of which the busy mark goes
 * before the defence mark.
 */
namespace GameUI;

/// <summary>A cell of the hero grid.</summary>
public class HeroListItem : HeroListCell
{
    public Text labName;

    public Image goWorking;
    public SceneObject goDefence;
    public SceneObject goNew;

    protected override void Show(HeroInfo hero)
    {
        var isBusy = hero.IsInHook || hero.IsWorking;
        labName.Value = hero.Data.NameColored;
        goWorking.Object.Active = isBusy;
        goWorking.Sprite = CommonHeroIconBase.BusyMark(hero);
        // A hero that defends and also works shows just the busy mark.
        goDefence.Active = !isBusy && hero.IsInDefence;
        goNew.Active = Client.Hero.IsShowNewHero(hero.Data.Data.ID);
    }
}
