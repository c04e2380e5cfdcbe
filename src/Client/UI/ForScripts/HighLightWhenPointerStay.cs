namespace GameUI;

/// <summary>Marks what lights up under the pointer.</summary>
public class HighLightWhenPointerStay : Component;
