namespace GameUI;

/// <summary>Marks effects of celebrations.</summary>
public class UIEffect_Celebrate : Component;
