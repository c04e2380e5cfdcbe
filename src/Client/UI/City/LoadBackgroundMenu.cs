/*
 * Switches the camera, background root and effect on or off as one, beginning with on at creation,
 * when the component also publishes itself in Ins.
 */
namespace GameUI;

/// <summary>Holds the parts of the scenery behind the menus.</summary>
public sealed class LoadBackgroundMenu : Component
{
    public static LoadBackgroundMenu? Ins { get; private set; }

    public SceneObject GoCamera;
    public SceneObject GoBgRoot;
    public SceneObject GoEffect;

    public bool IsInit { get; private set; }

    protected override void OnCreated()
    {
        Ins = this;
        InitMenu();
    }

    protected override void OnDestroyed() => Ins = null;

    public void InitMenu() => Switch(true);
    public void Reset() => Switch(false);

    /// <summary>
    /// Assignment runs from the right: IsInit already holds the new value when the objects switch,
    /// the camera last.
    /// </summary>
    void Switch(bool on) => GoCamera.Active = GoBgRoot.Active = GoEffect.Active = IsInit = on;
}
