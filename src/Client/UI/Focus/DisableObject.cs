namespace GameUI;

public class DisableObject
{
    public SceneObject gameObject;

    /// <summary>True hides the object on television, and false hides it on phones.</summary>
    public bool isDisable;
}
