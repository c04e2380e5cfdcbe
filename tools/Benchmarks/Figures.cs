using System.Diagnostics;

namespace Benchmarks;

/// <summary>Sixteen fighters on a field, moving, with outlines, shadows and soft edges: drawn as large as half a design picture.</summary>
sealed class Figures : IBenchmark
{
    const int Count = 16;

    public bool NeedsWindow => true;

    public IEnumerable<Row> Run()
    {
        var looks = Look.All.Take(Count).ToArray();
        var build = Program.Time(() => ModelBuilder.Figure(ModelParts.Current, looks[5].Line, .6f), 10);
        yield return new("building a figure", $"{build:0.0} ms", "20 ms");

        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        (camera.FieldOfView, camera.Far) = (34, 100);
        camera.Place.Position = new Vector3(0, .2f + 21.4f * .5736f, .2f - 21.4f * .8192f);
        camera.Place.Angles = new(35, 0, 0);
        camera.Target = new RenderTexture(540, 960);
        var figures = new Figure[Count];
        for (var i = 0; i < Count; i++)
        {
            figures[i] = new SceneObject("Figure").Add<Figure>();
            figures[i].Look = looks[i];
            figures[i].FacesViewer = true;
            figures[i].Place.Position = new(i % 4 * 1.6f - 2.4f, 0, 2.2f - i / 4 * 1.6f);
            figures[i].Place.Angles = new(0, i % 2 == 0 ? 130 : 220, 0);
        }
        var clip = AnimationClip.Find("attack")!;
        var time = 0f;
        void Move()
        {
            time += 1 / 60f;
            foreach (var figure in figures)
            {
                figure.Pose.Sample(clip, time % clip.Length);
                figure.Apply(1 / 60f);
            }
        }

        yield return new($"moving {Count} figures", $"{Program.Time(Move) * 1000:0} µs", "");
        var alone = () => { Move(); camera.Draw(); };
        yield return new($"{Count} figures without a field", $"{Timed(alone):0.0} ms", "");
        var field = new SceneObject("Field").Add<Field>();
        field.Mood = Mood.Find("spring")!;
        GameLoop.RunFrame(1 / 60f);
        var clock = Stopwatch.StartNew();
        camera.Draw();
        Drawing.Finish();
        yield return new("painting a field and its sky", $"{clock.Elapsed.TotalMilliseconds:0} ms", "500 ms");
        GameLoop.RunFrame(1 / 60f);
        var frame = () => { Move(); GameLoop.RunFrame(1 / 60f); GroundShadow.Draw(); camera.Draw(); };
        yield return new($"{Count} figures on a field with everything on", $"{Timed(frame):0.0} ms", "38 ms");
        yield return new($"{Count} figures on a field: allocated", $"{Program.Bytes(frame, 50)} bytes", "0 bytes");
        Quality.Level = 2;
        yield return new("… at effect level 2", $"{Timed(frame):0.0} ms", "30 ms");
        Quality.Level = 1;
        yield return new("… at effect level 1", $"{Timed(frame):0.0} ms", "20 ms");
    }

    static double Timed(Action frame) => Program.Time(() => { frame(); Drawing.Finish(); }, 10);
}
