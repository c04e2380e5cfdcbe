namespace Game;

/// <summary>Gives the particles on its object a material of their own, into which a panel's clipping can be written.</summary>
public class UIParticleClip : Component
{
    /// <summary>The sharpness of an edge that has no softness.</summary>
    const float Hard = 1000;

    public RectPlace? panel;

    Renderer? renderer;

    protected override void OnFrame()
    {
        if (!panel)
            return;
        if (!renderer)
            renderer = Object.Get<Renderer>();
        if (renderer)
            _ = renderer.Material;
    }

    /// <param name="cr">The panel's centre and half its size.</param>
    /// <param name="angle">In degrees.</param>
    public void SetClipping(Material mat, Vector4 cr, Vector2 soft, float angle)
    {
        mat.Set("_ClipRange0", new Vector4(-cr.X / cr.Z, -cr.Y / cr.W, 1 / cr.Z, 1 / cr.W));
        var scale = 1 / Place.WorldScale.X;
        var toPanel = (panel!.Position - Place.Position) * scale;
        mat.Set("_WorldPos", new Vector4(toPanel.X, toPanel.Y, scale, scale));
        var (sin, cos) = MathF.SinCos(-angle * Maths.ToRadians);
        mat.Set("_ClipArgs0", new Vector4(soft.X > 0 ? cr.Z / soft.X : Hard, soft.Y > 0 ? cr.W / soft.Y : Hard, sin, cos));
    }
}
