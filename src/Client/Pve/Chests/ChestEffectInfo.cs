namespace GameUI;

/// <summary>The template that shows a kind of chest in a field.</summary>
public sealed class ChestEffectInfo
{
    public int ID;
    public SceneObject goEffect;
}
