namespace GameUI;

/// <summary>Marks buttons that only show something.</summary>
public class CommonShowButton : Component;
