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
        figure.Look = Look.Find(look)?.With("build=none") ?? throw new InvalidOperationException($"No line of content/figures/looks describes '{look}'.");
        figure.Detail = 1;
        figure.Pose.Sample(AnimationClip.Find("idle", figure.Look.Hold)!, 0);
        figure.Apply();
        figure.Place.Angles = new(0, 200, 0);

        var camera = new SceneObject("Camera", stage.Place).Add<Camera>();
        camera.Orthographic = true;
        camera.Size = .5f * figure.Look.Height;
        camera.Near = 1;
        camera.Far = 20;
        camera.ClearColor = Color.Clear;
        camera.Target = new(Size, Size);
        camera.Place.Angles = new(5, 0, 0);
        camera.Place.Position = new Vector3(0, 1.07f * figure.Look.Height, 0) - camera.Place.Forward * 10;
        camera.Draw();

        using var drawn = camera.Target.Read(SKAlphaType.Premul);
        using var stream = File.Create(file);
        drawn.Encode(stream, SKEncodedImageFormat.Webp, 90);
        stage.Destroy();
    }
}
