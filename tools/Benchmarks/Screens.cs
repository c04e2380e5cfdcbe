using Tour;
using GameClient;
using GameUI;

namespace Benchmarks;

/// <summary>The way to the login page; then city, bag and hero page of the account "grown": opened again, at rest, and drawn.</summary>
sealed class Screens : IBenchmark, IFeature
{
    /// <summary>Ten seconds, so that the timers of every second take part.</summary>
    const int Frames = 600;

    readonly List<Row> rows = [];
    double startedAt;

    public bool NeedsWindow => true;
    public bool NeedsOwnProcess => true;

    public string? Account => null;

    public IEnumerable<Row> Run()
    {
        startedAt = ProcessorTime.OfThread;
        using var session = new Session();
        session.Play(this);
        return rows;
    }

    public void Walk(Guide guide)
    {
        guide.Expect<LoginUI>(30);
        Window.DrawPicture();
        rows.Add(new("from the empty window to the login page: the game's thread", $"{(ProcessorTime.OfThread - startedAt) / 1000:0.00} s", "2 s"));
        guide.SignIn("grown");

        (string Name, Action Show)[] screens =
            [("the city", MainUI.Show), ("the bag", PackageBoard.Show), ("the hero page", () => CharacterBoard.Show(Client.Me.GetMyHeros()[0]))];
        rows.AddRange(Drawing.Compare("the city"));
        foreach (var (name, show) in screens)
        {
            if (show != MainUI.Show)
                rows.Add(new($"opening {name} again", $"{Opening(guide, show):0.0} ms", "16 ms"));
            guide.Seconds(20);
            rows.Add(new($"logic and layout of {name} over the idle fight", $"{Program.Time(Frame, Frames, 3) * 1000:0} µs", "1000 µs"));
            rows.Add(new("… allocated, on average", $"{Program.Bytes(Frame, Frames * 3)} bytes", ""));
        }

        // New waves, skills and drops of the idle fight allocate, so a frame is steady only without it.
        Scenes.Load("EmptyScene");
        foreach (var (name, show) in screens)
        {
            guide.BackToCity();
            show();
            guide.Seconds(20);

            // Chat lines and the requests of each minute come in between.
            var quietest = Enumerable.Range(0, 4).Min(_ => Program.Bytes(Rest, 1, warmUp: 0));
            rows.Add(new($"{Frames} steady frames of {name}: allocated", $"{quietest} bytes", "0 bytes"));
            rows.Add(new("… by drawing one", $"{Program.Bytes(() => Window.DrawPicture(), 3, warmUp: 2)} bytes", "0 bytes"));
        }
    }

    static double Opening(Guide guide, Action show) => Enumerable.Range(0, 8).Min(_ =>
    {
        guide.BackToCity();
        return Program.Work(show + Frame);
    });

    static void Rest()
    {
        for (var i = 0; i < Frames; i++)
            Frame();
    }

    static void Frame() => GameLoop.RunFrame(1 / 60f);
}
