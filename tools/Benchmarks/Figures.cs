/*
 * Measures the cost of 3D figures step by step: building one, posing a Crowd, drawing it alone,
 * then drawing it on a field at falling effect levels. The order matters, because the field stays
 * in the scene once it is added and Quality.Level stays as it was last set. Each later row
 * therefore includes what the earlier steps have left in place.
 */
using System.Diagnostics;

namespace Benchmarks;

/// <summary>Sixteen fighters on a field, moving, with outlines, shadows and soft edges: drawn as large as half a design picture.</summary>
sealed class Figures : IBenchmark
{
    public bool NeedsWindow => true;

    public IEnumerable<Row> Run()
    {
        var look = Look.All.ElementAt(5);
        var build = Program.Time(() => ModelBuilder.Figure(ModelParts.Current, look.Line, .6f), 10);
        yield return new("building a figure", $"{build:0.0} ms", "20 ms");

        var crowd = new Crowd();
        var camera = crowd.Camera;
        yield return new($"moving {Crowd.Count} figures", $"{Program.Time(crowd.Move) * 1000:0} µs", "");
        // Leaves out the game loop and the ground shadows, which PlayFrame includes.
        var alone = () => { crowd.Move(); camera.Draw(); };
        yield return new($"{Crowd.Count} figures without a field", $"{Timed(alone):0.0} ms", "18 ms");
        yield return new("… processor time of all threads", $"{Timed(alone, () => ProcessorTime.OfProcess):0.0} ms", "76 ms");
        new SceneObject("Field").Add<Field>();
        GameLoop.RunFrame(1 / 60f);
        // Measured once with its own stopwatch, since Timed would repeat the draw and mix later
        // pictures into the cost of painting.
        var clock = Stopwatch.StartNew();
        camera.Draw();
        Drawing.Finish();
        yield return new("painting a field and its sky", $"{clock.Elapsed.TotalMilliseconds:0} ms", "500 ms");
        GameLoop.RunFrame(1 / 60f);
        // Holding the delegate in a variable keeps its creation out of the bytes counted below.
        var frame = crowd.PlayFrame;
        yield return new($"{Crowd.Count} figures on a field with everything on", $"{Timed(frame):0.0} ms", "33 ms");
        yield return new($"{Crowd.Count} figures on a field: allocated", $"{Program.Bytes(frame, 50)} bytes", "0 bytes");
        Quality.Level = 2;
        yield return new("… at effect level 2", $"{Timed(frame):0.0} ms", "30 ms");
        Quality.Level = 1;
        yield return new("… at effect level 1", $"{Timed(frame):0.0} ms", "20 ms");
    }

    /// <summary>In real time by default. Many short rounds make it likely that one has the machine to itself.</summary>
    static double Timed(Action frame, Func<double>? clock = null) =>
        Program.Time(() => { frame(); Drawing.Finish(); }, 2, 40, clock ?? (() => Stopwatch.GetElapsedTime(0).TotalMilliseconds));
}
