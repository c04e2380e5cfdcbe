namespace GameUI;

/// <summary>An entry of the hero list's sort drop-down.</summary>
public class HeroSortType : Component
{
    public HeroListSortType sortType;
    public Text txtName;
}
