namespace Engine;

/// <summary>A line round the characters of the text, or the shape of the image, on the same object.</summary>
public sealed class Outline : MeshEffect
{
    const int Copies = 12;

    Color color = Color.Black;
    float width = 3;

    public Color Color { get => color; set => Set(ref color, value); }

    /// <summary>How far the line reaches beyond the shape.</summary>
    public float Width { get => width; set => Set(ref width, value); }

    /// <summary>Texts draw their own outline with round corners; images get offset copies of their shape.</summary>
    public override void Change(WidgetMesh mesh)
    {
        if (Object.Get<Text>())
            return;
        for (var i = 0; i < Copies; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Copies);
            Shadow.CopyBelow(mesh, new Vector2(cos, sin) * width, color);
        }
    }

    /// <summary>Adds the object's outline, if it has one, to the text settings.</summary>
    internal static void AddTo(ref TextSettings settings, SceneObject target)
    {
        if (target.Get<Outline>() is { Active: true } outline)
            (settings.Outline, settings.OutlineColor) = (outline.width, outline.color);
    }
}
