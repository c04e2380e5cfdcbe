using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Desktop;
using GameClient;
using GameUI;
using SkiaSharp;

namespace Tour;

/// <summary>
/// Plays one walk on the engine's clock and collects what goes wrong. The verbs are described in README.md. This part runs the
/// frames and takes the pictures.
/// </summary>
sealed partial class Guide(TourOptions options, Services services, FrameClock clock, string walk)
{
    const float FrameTime = 1 / 60f;

    /// <summary>Game seconds that a verb waits for its element, screen or text.</summary>
    const float Patience = 8;

    /// <summary>Game seconds in which a screen has come to rest after a tap.</summary>
    const float SettleTime = .5f;

    readonly ConcurrentQueue<string> errors = [];
    readonly ConcurrentDictionary<string, bool> loggedErrors = [];
    readonly HashSet<string> knownFaults = [];
    readonly HashSet<string> shownScreens = [];

    /// <summary>The toasts and notices since the last input.</summary>
    readonly HashSet<string> messages = [];
    int pictures;
    Func<bool>? endsEarly;

    /// <summary>Something that the walk does not know of has changed the game, so that it may come to its end early.</summary>
    bool hasChanged;

    /// <summary>Changes something behind the open page and looks whether the page shows it.</summary>
    public Changes Changes => field ??= new(this);

    /// <summary>Names the present step in errors, where a line of the walk would not.</summary>
    public string? Step { get; set; }

    /// <summary>Runs each frame and each opening by code. The benchmarks replace it to measure them.</summary>
    public Action<Action> Work { get; init; } = run => run();

    /// <summary>Runs the walk and prints its errors. Returns whether there were none.</summary>
    public bool Run(IFeature feature)
    {
        var watch = Stopwatch.StartNew();
        Log.Written += NoteError;
        services.Server.Broke += errors.Enqueue;
        services.Server.Game.TroubleFor = TroubleFor;
        try
        {
            Frames(2);
            Client.EventMgr.AddSysListener(EventEnum.System_PackOnResponse, NoteRefusal);
            if (feature.Account is { } first)
                SignIn(first);
            feature.Walk(this);
            if (options.Screen is not null)
                errors.Enqueue($"The walk takes no picture named {options.Screen}.");
            CompareWithServer();
        }
        catch (OperationCanceledException)
        {
            // The only picture that was asked for is taken.
        }
        catch (Exception) when (hasChanged && options.Folder is not null)
        {
            File.WriteAllText(Runner.ChangedFile(options.Folder, walk, App.Television), $"{pictures}");
        }
        catch (Exception e)
        {
            errors.Enqueue(e is WalkFailure ? $"{PlaceInWalk(new(e, true))}{e.Message}\n    {Describe()}" : e.ToString());
            if (options.Folder is not null)
                Save("failed")?.Dispose();
        }
        if (!hasChanged && options.TroublePercent == 0)
            ReportRefusals();
        Log.Written -= NoteError;
        services.Server.Broke -= errors.Enqueue;

        var found = errors.Distinct().ToList();
        var title = Runner.Title(walk, App.Television);
        foreach (var error in found)
            Console.WriteLine($"{title}: {error}");
        Console.WriteLine($"{title} {(found.Count == 0 ? "passed" : "FAILED")}: {found.Count} errors, {pictures} stops, {shownScreens.Count} screens, {watch.Elapsed.TotalSeconds:0.0} s");
        if (options.Folder is { } folder)
            File.WriteAllLines(Runner.ScreenList(folder, walk, App.Television), shownScreens);
        return found.Count == 0;
    }

    /// <summary>Notes a fault; the walk goes on.</summary>
    public void Report(string fault) => errors.Enqueue($"{PlaceInWalk(new(true))}{fault}");

    void NoteError(LogLine line)
    {
        if (line.Level >= LogLevel.Error && loggedErrors.TryAdd(line.Text, true))
            errors.Enqueue($"{PlaceInWalk(new(true))}Logged: {line.Text}");
    }

    /// <summary>The file and line of the walk that led here.</summary>
    string PlaceInWalk(StackTrace trace) => Step is not null ? $"{Step}: " :
        trace.GetFrames().FirstOrDefault(frame => Path.GetFileName(Path.GetDirectoryName(frame.GetFileName())) == "Walks") is { } step
            ? $"{Path.GetFileName(step.GetFileName())}:{step.GetFileLineNumber()}: "
            : "";

    string Describe()
    {
        var controls = new Sight().Controls.Select(control => control.Key)
            .Select(o => char.IsLower(o.Name.FirstOrDefault()) && Sight.NameOf(o) != o.Name ? $"{o.Name}={Sight.NameOf(o)}" : Sight.NameOf(o)).Distinct().Take(50);
        return $"Open: {string.Join(", ", OpenScreens().Select(screen => screen.GetType().Name))}. "
            + $"Messages: {string.Join(", ", messages.Select(Sight.Quote))}. Controls: {string.Join(" ", controls)}";
    }

    public static IEnumerable<BaseUI> OpenScreens() => !UI.Ins ? [] :
        from layer in (UIModule[])[UI.HUD, UI.Dialog, UI.Load, UI.Tip, UI.Help, UI.Focus]
        from screen in layer.BaseUIList.Values
        where screen && screen.Object.ActiveInTree
        select screen;

    void Frame()
    {
        AwaitServer();
        Work(static () => GameLoop.RunFrame(FrameTime));
        Remember();
        if (App.QuitAsked)
            throw new WalkFailure("The game has quit.");
        if (frozenAt is { } moment)
            clock.Skip(moment - clock.GetUtcNow());
        foreach (var screen in OpenScreens())
        {
            shownScreens.Add(screen.GetType().Name);
            if (screen is TextTip or MsgTip or NoticeTip)
                messages.UnionWith(screen.Object.GetAllBelow<Text>().Select(text => text.Value));
        }
    }

    public void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            Frame();
    }

    /// <summary>Plays on for this long.</summary>
    public void Seconds(float seconds) => Frames((int)(seconds / FrameTime));

    /// <summary>Plays on until the condition holds; fails after this many game seconds.</summary>
    public void Until(Func<bool> condition, float seconds = 30, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        if (!Within(seconds, condition))
            throw new WalkFailure($"Waited {seconds} s in vain for {what.Replace("() => ", "")}.");
    }

    bool Within(float seconds, Func<bool> condition, int framesPerTry = 1)
    {
        for (var end = Time.RealNow + seconds; !condition(); Frames(framesPerTry))
            if (Time.RealNow > end)
                return false;
        return true;
    }

    /// <summary>Moves the date of client and server on without playing the time between, then lets the timers notice.</summary>
    public void Skip(TimeSpan time)
    {
        AwaitServer();
        clock.Skip(time);
        Seconds(4);
    }

    /// <summary>Plays over a moment, because some things happen just before it and some just after.</summary>
    public void SkipTo(long moment)
    {
        Skip(TimeSpan.FromSeconds(moment - GameClient.Client.System.NowTimeStamp - 5));
        Seconds(5);
    }

    public void SkipHours(double hours) => Skip(TimeSpan.FromHours(hours));
    public void SkipDays(double days) => Skip(TimeSpan.FromDays(days));

    /// <summary>The date stands still meanwhile, so that no clock changes.</summary>
    public void FreezeDate(Action play)
    {
        frozenAt = clock.GetUtcNow();
        play();
        frozenAt = null;
    }

    /// <summary>Waits until the screen has come to rest, checks it, and saves it as <c>Walk-name.png</c>.</summary>
    public void Picture(string name, float seconds = 1)
    {
        Seconds(seconds);
        if (!QuietPage.IsWhole)
        {
            Input.Feed(Input.Pointer + new Vector2(1, 0), held: false); // The picture shows all that the page has.
            Seconds(.25f);
        }
        using (var drawn = Save(name))
            if (drawn is not null)
                CheckContrast(drawn);
        pictures++;
        Check();
        if (options.Changes && !isServerBusy && options.From < pictures)
        {
            hasChanged = false; // What fails now is no consequence.
            Changes.CheckAll();
            hasChanged = true;
        }
        if (options.Short || options.Screen == $"{walk}-{name}")
            throw new OperationCanceledException();
        if (endsEarly?.Invoke() == true)
            throw new EarlyEnd();
    }

    /// <summary>Plays another walk up to the first picture at which <paramref name="isFarEnough"/> holds, or to its end.</summary>
    public void Follow(IFeature other, Func<bool> isFarEnough)
    {
        endsEarly = isFarEnough;
        try
        {
            if (other.Account is { } first)
                SignIn(first);
            other.Walk(this);
        }
        catch (EarlyEnd)
        {
            // The caller goes on from this screen.
        }
        endsEarly = null;
    }

    sealed class EarlyEnd : Exception;

    /// <summary>Saves the present frame and returns it, if there is a window and the picture is asked for.</summary>
    SKBitmap? Save(string name)
    {
        if (!Window.IsOpen || options.Screen is not null && options.Screen != $"{walk}-{name}")
            return null;
        var drawn = Window.DrawPicture().Read();
        RenderTexture.Save(drawn, FileFor(name));
        return drawn;
    }

    string FileFor(string name)
    {
        var file = options.Picture ?? Path.Combine(options.Folder!, $"{walk}-{name}{(App.Television ? ".tv" : "")}.png");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        return file;
    }

    /// <summary>Plays on and, if films were asked for, saves a small picture of every 50 ms in <c>Walk-name.png</c>.</summary>
    /// <param name="isOver">Ends the film early.</param>
    public void Film(string name, float seconds, Func<bool>? isOver = null)
    {
        const int framesPerPicture = 3;
        var strip = options.Films && Window.IsOpen ? new FilmStrip() : null;
        for (var end = Time.RealNow + seconds; Time.RealNow < end && isOver?.Invoke() != true; Frames(framesPerPicture))
            strip?.Add();
        strip?.Save(FileFor(name));
    }

    /// <summary>Opens a screen by code, takes its picture and closes it. Only for screens that no tap leads to.</summary>
    public void Screen(string name, Action open, Action? close = null, float seconds = 1.5f)
    {
        Work(open);
        Picture(name, seconds);
        close?.Invoke();
        Frames(2);
    }

    /// <summary>Lays a tip over the open dialog for a moment. The dialog must come back as it was.</summary>
    public void Cover()
    {
        var before = new PageReading();
        ItemInfoTipDialog.Show(GameClient.Client.Me.Gem.Data);
        Seconds(.5f);
        UI.Dialog.CloseUI();
        Seconds(.5f);
        var after = new PageReading();
        foreach (var place in before.PlacesUnlike(after))
            Report($"The dialog that a tip has covered differs from before: {after.Compare(place, before)}.");
    }

    void Check()
    {
        Check(Checks.Run);
        Check(Listeners.Find);
    }

    /// <summary>Reports the faults that outlast the screen's animations. The walk goes on.</summary>
    void Check(Func<List<Checks.Fault>> find)
    {
        const int tries = 8;
        var faults = find().FindAll(fault => !knownFaults.Contains(fault.Key));
        for (var i = 0; i < tries && faults.Count > 0; i++)
        {
            Seconds(.25f);
            faults = [.. faults.IntersectBy(find().Select(fault => fault.Key), fault => fault.Key)];
        }
        foreach (var fault in faults)
            if (knownFaults.Add(fault.Key))
                errors.Enqueue($"{PlaceInWalk(new(true))}{fault.Message}");
    }

    void CheckContrast(SKBitmap drawn)
    {
        SKBitmap? present = drawn;
        Check(() =>
        {
            var faults = Contrast.Run(present);
            present = null; // By the next try the frame has changed.
            return faults;
        });
    }

    void Settle()
    {
        Seconds(SettleTime);
        Check();
    }
}
