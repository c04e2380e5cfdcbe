namespace GameUI;

/// <summary>The last entry of the material list, which tells where more heroes of this kind can be won.</summary>
public readonly record struct HeroFuseGet(HeroInfo heroInfo, bool isGetWay = true);
