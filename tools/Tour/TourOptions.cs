/*
 * Turns the tour's command line into a TourOptions object, and such an object back into arguments
 * for a process that plays a single walk. Parse reads the words from a queue and returns either
 * the options or, after a message on the error stream, null. OnlyWalk tells whether this process
 * plays a walk itself. ForOneWalk writes a command line that Parse can read again, and the --from
 * in it marks a process started for one walk.
 */
namespace Tour;

/// <summary>The parsed command line.</summary>
sealed class TourOptions
{
    /// <summary>
    /// Nothing ties this text to the switch in Parse, so a new option has to be entered in both,
    /// and in ForOneWalk too if the process of a single walk has to obey it.
    /// </summary>
    public const string Help = """
        Usage: play --tour FOLDER [--feature NAME]... [--tv | --both] [--no-pictures | --films | --changes] [--short] [--unplayed] [--jobs N]
               play --tour FOLDER --random SEED [--steps N] [--trouble PERCENT] [--account grown|new | --feature NAME] [--tv | --both]
               play --screen NAME FILE [--tv]
               play --portrait LOOK FILE

          --tour        plays the walks of all features, checks each screen and writes its picture
          --feature     only this walk; the name of its class in tools/Tour/Walks
          --tv          in the television layout, 1920 x 1080
          --both        in both layouts
          --no-pictures checks only, which is faster and needs no display
          --films       also pictures of every 50 ms of a fight's great moments, which takes minutes
          --changes     lets days, purchases and others change something behind each picture's page, and compares it with the page made anew
          --keys        taps by remote control where it can, and checks the focus after each key
          --unplayed    lists the game's methods that none of the walks has called
          --short       ends each walk at its first picture
          --jobs        how many walks run side by side
          --random      taps at random instead; the same seed takes the same way. With --feature it begins somewhere on that walk
          --steps       how often it taps, 2000 by default
          --trouble     the share of its requests that are refused or cut off
          --account     whether it plays as a grown player, the default, or as a new one
          --screen      writes one picture of the tour, such as Profile-GiftCode
          --portrait    draws a figure of content/figures/looks for its icon, as a WebP picture
          --from        leaves out the changes behind the first pictures of a walk
          --data        where a single walk keeps the game's data, which it otherwise deletes
        """;

    public string? Data { get; private set; }
    public bool Television { get; private set; }
    public string? Folder { get; private set; }
    public bool Short { get; private set; }
    public string? Screen { get; private set; }
    public string? Portrait { get; private set; }
    /// <summary>
    /// Filled by --screen as well as by --portrait, so with both on one command line the later one
    /// decides the file.
    /// </summary>
    public string? Picture { get; private set; }
    public List<string> Features { get; } = [];
    public bool BothLayouts { get; private set; }
    public bool NoPictures { get; private set; }
    public bool Films { get; private set; }
    public bool Changes { get; private set; }
    public bool Keys { get; private set; }
    public bool Unplayed { get; private set; }

    /// <summary>How many pictures of the walk have had their changes. Null until a process has been started for the walk.</summary>
    public int? From { get; private set; }
    /// <summary>
    /// Three quarters of the processors in whole numbers: 8 give 6, and a single one gives 0, which
    /// Max raises to 1.
    /// </summary>
    public int Jobs { get; private set; } = Math.Max(1, Environment.ProcessorCount * 3 / 4);
    public int? Seed { get; private set; }
    public int SeedOfChance => Seed ?? 1;
    public int Steps { get; private set; } = 2000;
    public int TroublePercent { get; private set; }
    public string Account { get; private set; } = Server.Accounts.Grown;

    /// <summary>The walk that this process plays itself; null when there are several, or none.</summary>
    public string? OnlyWalk =>
        Screen is not null ? Screen.Split('-')[0] :
        BothLayouts || (Changes || Unplayed) && From is null ? null :
        Seed is not null ? nameof(RandomWalk) :
        Features is [var only] ? only : null;

    /// <summary>The arguments for a process that plays one walk of this tour.</summary>
    /// <param name="from">See <see cref="From"/>.</param>
    public List<string> ForOneWalk(string walk, bool television, int from)
    {
        // --from is passed even when it is 0, because OnlyWalk stays null under --changes or
        // --unplayed while From is null, and the new process would not take the walk as its own.
        // Folder must be set here, which Parse doesn't demand when --screen or --portrait is
        // given.
        List<string> arguments = ["--tour", Folder!, "--from", $"{from}"];
        arguments.AddRange(Seed is null
            ? ["--feature", walk]
            : ["--random", $"{Seed}", "--steps", $"{Steps}", "--trouble", $"{TroublePercent}", "--account", Account]);
        // OnlyWalk looks at Seed before Features, so this name doesn't replace the random walk but
        // only travels along with it. The walk parameter has no say when there is a seed.
        if (Seed is not null && Features is [var approach])
            arguments.AddRange(["--feature", approach]);
        if (television)
            arguments.Add("--tv");
        if (NoPictures)
            arguments.Add("--no-pictures");
        if (Films)
            arguments.Add("--films");
        if (Changes)
            arguments.Add("--changes");
        if (Keys)
            arguments.Add("--keys");
        if (Short)
            arguments.Add("--short");
        if (Unplayed)
            arguments.Add("--unplayed");
        return arguments;
    }

    /// <summary>Returns null if the arguments are invalid.</summary>
    public static TourOptions? Parse(string[] arguments)
    {
        var options = new TourOptions();
        var rest = new Queue<string>(arguments);
        // Each option takes its own values off the queue, so the next word is read as an option
        // again. Where one is repeated the last value counts, except that --feature collects its
        // names.
        while (rest.TryDequeue(out var argument))
        {
            switch (argument)
            {
                case "--tv": options.Television = true; break;
                case "--short": options.Short = true; break;
                case "--unplayed": options.Unplayed = true; break;
                case "--both": options.BothLayouts = true; break;
                case "--no-pictures": options.NoPictures = true; break;
                case "--films": options.Films = true; break;
                case "--keys": options.Keys = options.Television = true; break;
                case "--changes": options.Changes = options.NoPictures = true; break;
                // The guard takes the value off the queue while testing it. If it fails, as for
                // "--jobs 0" or a "--from" at the very end, the default case names the option and
                // ends the parsing, so the word already taken isn't missed.
                case "--from" when Number() is >= 0 and var from: options.From = from; break;
                case "--feature" when rest.TryDequeue(out var name): options.Features.Add(name); break;
                case "--jobs" when Number() is > 0 and var jobs: options.Jobs = jobs; break;
                case "--random" when Number() is { } seed: options.Seed = seed; break;
                case "--steps" when Number() is > 0 and var steps: options.Steps = steps; break;
                case "--trouble" when Number() is >= 0 and <= 100 and var percent: options.TroublePercent = percent; break;
                case "--account" when rest.TryDequeue(out var name) && name is Server.Accounts.Grown or Server.Accounts.New: options.Account = name; break;
                case "--data" when rest.TryDequeue(out var folder): options.Data = folder; break;
                case "--tour" when rest.TryDequeue(out var folder): options.Folder = folder; break;
                // Both words must be there before either is taken. The right side is evaluated
                // from left to right, so the name comes first and the file second.
                case "--screen" when rest.Count >= 2: (options.Screen, options.Picture) = (rest.Dequeue(), rest.Dequeue()); break;
                case "--portrait" when rest.Count >= 2: (options.Portrait, options.Picture) = (rest.Dequeue(), rest.Dequeue()); break;
                default:
                    Console.Error.WriteLine($"The option {argument} is unknown or lacks its value.");
                    return null;
            }
        }

        if (options is { Folder: null, Screen: null, Portrait: null })
        {
            Console.Error.WriteLine("One of --tour, --screen and --portrait is needed.");
            return null;
        }
        return options;

        // Gives null for a missing word as well as for one that is no int. A comparison such as
        // "is > 0" fails on null, so the guards need no test of their own.
        int? Number() => rest.TryDequeue(out var text) && int.TryParse(text, out var number) ? number : null;
    }
}
