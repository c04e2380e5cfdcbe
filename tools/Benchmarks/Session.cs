using Desktop;
using Tour;
using GameClient;
using GameUI;

namespace Benchmarks;

/// <summary>The real game with its local server, in which walks of the tour are played one after another.</summary>
sealed class Session : IDisposable
{
    readonly FrameClock clock = new();
    readonly TourOptions options = TourOptions.Parse(["--tour", Path.Combine(App.DataFolder, "tour")])!;
    readonly Services services;
    readonly DateTimeOffset start;

    public Session()
    {
        App.Clock = clock;
        Browser.IsOff = true;
        start = clock.GetUtcNow();
        services = new(options.SeedOfChance);
        Window.IsPlayed = Window.IsOpen;
        // A player without a graphics card sees no softened edges, and the buffer for them is large.
        if (Window.IsPlayed)
            Quality.SuitDriver();
        Font.RequestCommon();
        Scenes.Load("Start");
    }

    /// <summary>Plays a walk and returns whether it passed. The client lives on; the server and the date begin anew.</summary>
    /// <param name="work">Gets each piece of the game's work to run it.</param>
    public bool Play(IFeature walk, Action<Action>? work = null)
    {
        RandomStream.Rules.Seed(1);
        RandomStream.Looks.Seed(1);
        var guide = new Guide(options, services, clock, walk.GetType().Name) { Work = work ?? (run => run()) };
        var passed = guide.Run(walk);
        guide.Until(() => !LoadingBar.IsShowing);
        if (Client.IsInited)
            Client.Login.Logout();
        guide.Until(() => UI.Load.CurrentLoad == UIType.Load_Login);
        guide.Change(world => world.Storage.Clear());
        Preferences.Clear();
        clock.Skip(start - clock.GetUtcNow());
        return passed;
    }

    public void Dispose() => services.Dispose();
}
