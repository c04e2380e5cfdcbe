using ZorvPlugin;

namespace GameUI;

/// <summary>Keeps the hole of the object's <see cref="QuadMask"/> over a target.</summary>
public sealed class UpdateDarkHolePosition : Component
{
    public Place? targetTra;

    /// <summary>The hole's size in pixels.</summary>
    public Vector2 ve2;

    QuadMask? darkHole;

    public void UpdatePosition(Place target, Vector2 ve2)
    {
        targetTra = target;
        this.ve2 = ve2;
        TakeMask();
        PlaceHole();
    }

    protected override void OnCreated() => TakeMask();
    protected override void OnFrame() => PlaceHole();

    void TakeMask()
    {
        darkHole = Object.Get<QuadMask>();
        if (darkHole)
            darkHole.Init(MainUICamera.instance.UICamera);
    }

    void PlaceHole()
    {
        if (darkHole && targetTra)
            darkHole.SetByWorld(targetTra.Position, ve2);
    }
}
