namespace Engine;

/// <summary>Draws whole pictures through a material.</summary>
public static class Blit
{
    static readonly Batch batch = new(), veil = new() { Multiplies = true };
    static readonly Vertex[] square = new Vertex[6];

    /// <summary>Fills the target, or the screen if the target is null. A material that paints by itself needs no source.</summary>
    public static void Draw(Texture? source, RenderTexture? target, Material? material = null)
    {
        if (!Window.IsOpen)
            return;
        var to = target ? Target.Of(target) : Window.Screen;
        if (target)
            to.Clear(ClearMode.Color);
        Draw(source, to, material);
    }

    /// <summary>Draws a mesh over the unit square, 0 to 1 from the lower left, that covers the target.</summary>
    public static void Draw(Mesh mesh, Texture source, RenderTexture? target, Material material)
    {
        if (!Window.IsOpen)
            return;
        var to = target ? Target.Of(target) : Window.Screen;
        to.Clear(ClearMode.Color);
        material.MainTexture = source;
        batch.Begin(null);
        batch.Add(mesh, Matrix.Identity, material);
        batch.Draw(Matrix.Orthographic(0, 1, 0, 1, -2, 2), to);
    }

    /// <param name="part">What is drawn of the picture, in fractions from the lower left. The rest of the target stays as it is.</param>
    internal static void Draw(Texture? source, in Target target, Material? material = null, Rect? part = null) => Draw(batch, source, target, material, part);

    /// <summary>Multiplies what is there by the doubled colours of a material.</summary>
    internal static void Multiply(in Target target, Material material) => Draw(veil, null, target, material, null);

    static void Draw(Batch batch, Texture? source, in Target target, Material? material, Rect? part)
    {
        target.Use();
        var drawn = part ?? new Rect(0, 0, 1, 1);
        for (var i = 0; i < 6; i++)
        {
            var corner = new Vector2(i is 2 or 3 or 4 ? drawn.Right : drawn.X, i is 1 or 2 or 3 ? drawn.Top : drawn.Y);
            square[i] = new Vertex { Position = corner * 2 - Vector2.One, UV = corner, UV2 = corner, Color = new Color32(255, 255, 255) };
        }
        batch.Begin(null);
        batch.Add(square, Matrix.Identity, 1, source, material);
        batch.Draw(Matrix.Identity, target);
    }
}
