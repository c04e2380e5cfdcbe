namespace GameUI;

/// <summary>Marks texts that keep their font.</summary>
public class UnlessFont : Component;
