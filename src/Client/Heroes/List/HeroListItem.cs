namespace GameUI;

/// <summary>A cell of the hero grid.</summary>
public class HeroListItem : HeroListCell
{
    public Text labName;

    /// <summary>Marks a busy hero; it tells the campaign team from a dispatch task.</summary>
    public Image goWorking;
    public SceneObject goDefence;
    public SceneObject goNew;

    protected override void Show(HeroInfo hero)
    {
        var isBusy = hero.IsInHook || hero.IsWorking;
        labName.Value = hero.Data.NameColored;
        goWorking.Object.Active = isBusy;
        goWorking.Sprite = Sprite.Find(hero.IsInHook ? "hero-fights" : "hero-works");
        goDefence.Active = !isBusy && hero.IsInDefence;
        goNew.Active = Client.Hero.IsShowNewHero(hero.Data.Data.ID);
    }
}
