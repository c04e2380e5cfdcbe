namespace GameUI;

/// <summary>Lets the hole of the <see cref="DarkHole"/> follow the pointer, to try the overlay out.</summary>
public sealed class DarkHoleTest : Component
{
    /// <summary>The side of the hole in pixels.</summary>
    public float radius = 50;

    protected override void OnFrame()
    {
        if (DarkHole.ins)
            DarkHole.ins.Set(new(Input.Pointer.X - radius / 2, Input.Pointer.Y - radius / 2, radius, radius));
    }
}
