namespace GameUI;

/// <summary>Marks widgets that are fitted to the screen.</summary>
public class AdjustScalingStyle : Component;
