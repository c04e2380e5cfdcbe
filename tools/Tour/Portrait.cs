/*
 * Poses one figure on a temporary stage, draws it once with an orthographic camera framed on the
 * head, and writes the result as WebP; the caller opens the window first.
 */
using SkiaSharp;

namespace Tour;

/// <summary>Takes the picture of a figure that its icon shows: head and shoulders, on a clear ground.</summary>
static class Portrait
{
    const int Size = 384;

    /// <exception cref="InvalidOperationException">No figure looks like that.</exception>
    public static void Take(string look, string file)
    {
        var stage = new SceneObject("Portrait");
        var figure = new SceneObject("Figure", stage.Place).Add<Figure>();
        figure.Look = Look.Find(look) ?? throw new InvalidOperationException($"No line of content/figures/looks describes '{look}'.");
        figure.Detail = 1;
        figure.Act(new(AnimationClip.Find("idle", figure.Look.Hold)!, 0) { Watched = figure.Place, Face = "plain" }, 0); // It looks ahead and doesn't blink.
        figure.Place.Angles = new(0, 200, 0);

        var (body, head) = (figure.Look.Build, Skeleton.Figure.Find("head"));
        var size = body.SizeOf(head);
        var camera = new SceneObject("Camera", stage.Place).Add<Camera>();
        camera.Orthographic = true;
        // The larger side of the head counts, scaled by the figure's height: sides of .2 and .3 at
        // height 1.1 give .165.
        camera.Size = .5f * MathF.Max(size.X, size.Y) * figure.Look.Height;
        camera.Near = 1;
        camera.Far = 20;
        camera.ClearColor = Color.Clear;
        camera.Target = new(Size, Size);
        camera.Place.Angles = new(5, 0, 0);
        // Backs off 10 units from the head's middle along the view, which puts it between Near 1
        // and Far 20. Under an orthographic camera this distance does not change its size.
        camera.Place.Position = figure.Place.ToWorld(body.On(head, HeadSurface.Middle) * figure.Look.Height) - camera.Place.Forward * 10;
        camera.Draw();

        using var drawn = camera.Target.Read(SKAlphaType.Premul);
        using var stream = File.Create(file);
        drawn.Encode(stream, SKEncodedImageFormat.Webp, 90);
        stage.Destroy();
    }
}
