namespace GameUI;

/// <summary>How far above and below a panel its effects may be seen.</summary>
public class UIEffectPanelCut : Component
{
    public SceneObject? target;
    public float top, bottom;
}
