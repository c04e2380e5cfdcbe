namespace GameUI;

/// <summary>Shows a placeholder while a label is empty.</summary>
public sealed class CommonInput : Component
{
    public Text labInput;
    public SceneObject goInit;
    public int limit;
    public SceneObject? scalePos;
    public float StartDelay = .3f;

    protected override void OnEnabled() => Object.CallLater(this, nameof(ShowInput), StartDelay);
    protected override void OnFrame() => goInit.Active = labInput.Value == "";

    /// <summary>Has no effect unless a hot patch supplies one.</summary>
    public void ShowInput() { }
}
