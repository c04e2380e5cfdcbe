namespace GameUI;

/// <summary>Marks the OK button of the <see cref="GetHeroBoard"/> for guides and scripts.</summary>
public sealed class GetHeroButtonOK : Component;
