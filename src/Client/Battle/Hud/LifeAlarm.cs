namespace Game;

/// <summary>Shows a warning on a fighter's portrait while his life is low.</summary>
public class LifeAlarm : Component
{
    /// <summary>The share of life below which a hero is in danger.</summary>
    public const float Low = .3f;

    public Slider life;
    public SceneObject warning;

    protected override void OnFrame() => warning.Active = life.Object.ActiveInTree && life.Value is > 0 and < Low;
}
