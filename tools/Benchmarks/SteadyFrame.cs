/*
 * Measures frames in which no widget changes, first for time and then for allocated bytes. Widgets
 * builds the canvas together with its own camera, and the caller destroys the canvas when done.
 */
namespace Benchmarks;

/// <summary>Measures the logic and layout of one frame on an idle screen.</summary>
sealed class SteadyFrame : IBenchmark
{
    public IEnumerable<Row> Run()
    {
        var canvas = Widgets(300);
        var frame = () => GameLoop.RunFrame(1 / 60f);
        yield return new("steady frame, 300 widgets: logic and layout", $"{Program.Time(frame) * 1000:0.0} µs", "1000 µs");
        yield return new("steady frame, 300 widgets: allocated", $"{Program.Bytes(frame)} bytes", "0 bytes");
        canvas.Object.DestroyNow();
    }

    /// <summary>A canvas with images and texts in turn, in columns.</summary>
    public static Canvas Widgets(int count)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Orthographic = true;
        // The size of an orthographic camera is half the height it sees.
        camera.Size = App.Height * Canvas.Unit / 2;
        camera.Place.LocalPosition = new(0, 0, -100);
        var canvas = SceneObject.NewRect("Canvas").Add<Canvas>();
        canvas.Camera = camera;

        for (var i = 0; i < count; i++)
        {
            var widget = new SceneObject("Widget", canvas.Place);
            widget.Rect!.Size = new(160, 56);
            // Six columns: widget 7 is in column 1 and row 1, at -258 and -824. As six is even,
            // images fill the even columns and texts the odd ones.
            widget.Rect.AnchoredPosition = new(i % 6 * 172 - 430, i / 6 * 36 - 860);
            if (i % 2 == 0)
                widget.Add<Image>().Sprite = Sprite.Find("button-jade");
            else
                widget.Add<Text>().Value = $"第{i}行文字";
        }

        return canvas;
    }
}
