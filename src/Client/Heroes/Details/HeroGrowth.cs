namespace GameUI;

/// <summary>A hero's life, attack and armour, and what the next level or star makes of them.</summary>
public sealed class HeroGrowth : Component
{
    public GrowthValue life;
    public GrowthValue attack;
    public GrowthValue armor;

    public void Show(HeroInfo hero, int levels, int stars)
    {
        var now = hero.TotalAttr;
        var next = levels + stars > 0 ? hero.Foresee(levels, stars).Attr : now;
        Show(life, attr => attr.Life);
        Show(attack, attr => attr.Attack);
        Show(armor, attr => attr.Armor);

        void Show(GrowthValue value, Func<PrimaryAttr, float> of) =>
            value.Show(hero, CommonUtil.Grouped(of(now)), of(next) > of(now) ? CommonUtil.Grouped(of(next)) : null);
    }
}
