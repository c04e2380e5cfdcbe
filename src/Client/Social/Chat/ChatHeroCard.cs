namespace GameUI;

/// <summary>The card of a hero message. A tap on its cell opens the hero's details.</summary>
public sealed class ChatHeroCard : Component
{
    public HeroSimplyItem cell;
    public Text txtName;
    public Text txtLevel;

    public void SetData(HeroInfo hero)
    {
        cell.SetData(hero);
        cell.OnClick = _ => HeroInfoDetailsDialog.Show(hero);
        txtName.Value = hero.Data.Data.Name;
        txtLevel.Value = $"{hero.Level}级";
    }
}
