using Desktop;
using Tour;
using GameClient;

namespace Benchmarks;

/// <summary>
/// The whole game, played from a new account to the story's last step by somebody who comes three times a day and never pays.
/// It takes minutes, so it runs only when it is named. The environment variable SEED chooses other luck, and PLAYER=eager somebody
/// who spends all at once and fights each boss at the first meeting. LAYOUT=tv plays on television, where fighters start at other places.
/// SAVES=FOLDER keeps the last save on each isle there, and with ISLE=3 too only the third isle is played, from the last save on the second.
/// </summary>
sealed class Played : IBenchmark, IFeature
{
    const string Name = "xiaozhou";
    const int MostDays = 30;

    static readonly int[] VisitHours = [8, 13, 21];

    readonly FrameClock clock = new();
    readonly Diary diary;
    readonly string? saves = Environment.GetEnvironmentVariable("SAVES");
    readonly int onlyIsle = int.Parse(Environment.GetEnvironmentVariable("ISLE") ?? "0");

    public Played() => diary = new(clock);

    public bool RunsByDefault => false;
    public string? Account => Name;

    public IEnumerable<Row> Run()
    {
        // The options of a random walk seed the chance of client and server.
        var seed = Environment.GetEnvironmentVariable("SEED") ?? "1";
        var options = TourOptions.Parse(["--tour", App.DataFolder, "--random", seed, "--no-pictures"])!;
        Runner.Prepare(options);
        App.Television = Environment.GetEnvironmentVariable("LAYOUT") == "tv";
        App.Clock = clock;
        Client.StartsByItself = true;
        if (onlyIsle > 1)
        {
            File.Copy(SaveOf(onlyIsle - 1), Path.Combine(App.DataFolder, "Server.db"));
            clock.Skip(File.GetLastWriteTimeUtc(SaveOf(onlyIsle - 1)) - clock.GetUtcNow());
        }
        using var services = new Services(options.SeedOfChance);
        Scenes.Load("Start");
        new Guide(options, services, clock, nameof(Played)).Run(this);
        return diary.Rows;
    }

    public void Walk(Guide guide)
    {
        var player = new FreePlayer(guide, diary, isEager: Environment.GetEnvironmentVariable("PLAYER") == "eager");
        while (true)
        {
            player.Visit();
            if (onlyIsle > 0 ? FreePlayer.FallenIsles >= onlyIsle : FreePlayer.HasEndedStory && Client.Me.Level.IsMaxLevel)
                break;
            guide.Expect(diary.Day < MostDays, $"the end within {MostDays} days, but the story stands at {FreePlayer.Step.ID}");

            var away = TimeToNextVisit();
            if ((clock.GetLocalNow() + away).Date != clock.GetLocalNow().Date)
                diary.CloseDay();
            if (saves != null && onlyIsle == 0)
                KeepSave();
            Client.Login.Logout();
            guide.Skip(away);
            guide.SignIn(Name);
        }
        diary.CloseDay();
        diary.SumUpBosses();
    }

    string SaveOf(int isle) => Path.Combine(saves!, $"isle{isle}.db");

    /// <summary>The file's date is that of the game.</summary>
    void KeepSave()
    {
        var file = SaveOf(FreePlayer.FallenIsles + 1);
        File.Copy(Path.Combine(App.DataFolder, "Server.db"), file, overwrite: true);
        File.SetLastWriteTimeUtc(file, clock.GetUtcNow().UtcDateTime);
    }

    TimeSpan TimeToNextVisit()
    {
        var now = clock.GetLocalNow().TimeOfDay;
        return TimeSpan.FromHours(VisitHours.FirstOrDefault(hour => hour > now.TotalHours, VisitHours[0] + 24)) - now;
    }
}
