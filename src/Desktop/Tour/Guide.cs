namespace Desktop.Tour;

/// <summary>Leads the tour: opens one screen after the other on the engine's clock and takes a picture of each.</summary>
sealed class Guide
{
    const float FrameTime = 1 / 60f;

    readonly Options options;
    int errors, taken;
    bool featureSeen;

    Guide(Options options) => this.options = options;

    /// <summary>Whether everything was shown without a logged error.</summary>
    public static bool Walk(Options options)
    {
        var guide = new Guide(options);
        Log.Written += guide.Count;
        guide.Frames(2);

        var features = typeof(Guide).Assembly.GetTypes()
            .Where(type => type.IsClass && type.IsAssignableTo(typeof(IFeature)))
            .Select(type => (IFeature)Activator.CreateInstance(type)!)
            .OrderBy(feature => feature.Order);
        try
        {
            foreach (var feature in features)
            {
                guide.featureSeen = false;
                feature.Walk(guide);
            }
        }
        catch (OperationCanceledException)
        {
            // The one screen that was asked for is taken.
        }

        if (guide.taken == 0)
            Console.Error.WriteLine($"There is no screen named {options.Screen}");
        else
            Console.WriteLine($"{guide.taken} pictures, {guide.errors} errors");
        return guide.taken > 0 && guide.errors == 0;
    }

    void Count(LogLine line)
    {
        if (line.Level >= LogLevel.Error)
            errors++;
    }

    /// <summary>Opens a screen, waits until it has settled and takes its picture. Screens that were not asked for are passed by.</summary>
    public void Screen(string name, Action open, Action? close = null, float seconds = 1.5f)
    {
        if (options.Screen is not null ? name != options.Screen : options.Short && featureSeen)
            return;
        featureSeen = true;

        open();
        Seconds(seconds);
        var file = options.Picture ?? Path.Combine(options.Tour!, $"{name}{(App.Television ? ".tv" : "")}.png");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        Window.SavePicture(file);
        taken++;
        if (options.Screen is not null)
            throw new OperationCanceledException();
        close?.Invoke();
        Frames(2);
    }

    public void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            GameLoop.RunFrame(FrameTime);
    }

    public void Seconds(float seconds) => Frames((int)(seconds / FrameTime));

    /// <summary>Runs frames until something from outside has happened; false when it did not within this real time.</summary>
    public bool Until(Func<bool> happened, float seconds = 20)
    {
        var clock = System.Diagnostics.Stopwatch.StartNew();
        while (!happened())
        {
            if (clock.Elapsed.TotalSeconds > seconds)
                return false;
            GameLoop.RunFrame(FrameTime);
            Thread.Sleep(1);
        }

        return true;
    }
}
