namespace GameUI;

/// <summary>A hero who waits to be presented.</summary>
/// <param name="itemInfo">The soul stones that came in the hero's place, or null.</param>
public record OnUIGetData(BaseHeroData heroData, ItemAmount? itemInfo);
