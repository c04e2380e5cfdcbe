using Desktop.Tour;
using GameClient;
using GameUI;

namespace Benchmarks;

/// <summary>The city, the bag and the hero page of the account "grown": opened again, at rest, and drawn.</summary>
sealed class Screens : IBenchmark, IFeature
{
    /// <summary>Ten seconds, so that the timers of every second take part.</summary>
    const int Frames = 600;

    readonly List<Row> rows = [];

    public bool NeedsWindow => true;
    public bool NeedsOwnProcess => true;

    public IEnumerable<Row> Run()
    {
        using var session = new Session();
        session.Play(this);
        return rows;
    }

    public void Walk(Guide guide)
    {
        Rest(guide, "the city");
        rows.AddRange(Drawing.Compare("the city"));
        Visit(guide, "the bag", PackageBoard.Show);
        Visit(guide, "the hero page", () => CharacterBoard.Show(Client.Me.GetMyHeros()[0]));
    }

    void Visit(Guide guide, string name, Action show)
    {
        var best = double.MaxValue;
        for (var round = 0; round < 8; round++)
        {
            guide.BackToCity();
            best = Math.Min(best, Program.Work(() =>
            {
                show();
                Frame();
            }));
        }
        rows.Add(new($"opening {name} again", $"{best:0.0} ms", "16 ms"));
        Rest(guide, name);
    }

    void Rest(Guide guide, string name)
    {
        guide.Seconds(20);
        Window.DrawPicture();
        rows.Add(new($"a frame of {name}: logic and layout", $"{Program.Time(Frame, Frames, 3) * 1000:0} µs", "1000 µs"));

        var allocating = 0;
        var total = 0L;
        for (var i = 0; i < Frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Frame();
            var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            allocating += bytes > 0 ? 1 : 0;
            total += bytes;
        }
        rows.Add(new($"… frames of {Frames} that allocate, {total} bytes in all", $"{allocating}", "0"));
        rows.Add(new("… allocated by drawing it", $"{Program.Bytes(Window.DrawPicture, 5, warmUp: 2)} bytes", "0 bytes"));
    }

    static void Frame() => GameLoop.RunFrame(1 / 60f);
}
