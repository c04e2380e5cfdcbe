namespace GameUI;

public class DisableObject
{
    public SceneObject gameObject;

    /// <summary>Hidden on television; else on phones.</summary>
    public bool isDisable;
}
