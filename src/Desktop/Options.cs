namespace Desktop;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    public const string Help = """
        Usage: play [--data FOLDER] [--events FILE] [--tv]
               play --tour FOLDER [--tv] [--short]
               play --screen NAME FILE [--tv]
               play --gallery [--tv]

          --data    where preferences, caches and the local server's data are kept
          --events  writes down what the game reports about how it is played
          --tv      the television layout, 1920 x 1080
          --tour    walks through the game's screens and writes a picture of each
          --short   only the first screen of every feature
          --screen  writes the picture of one screen
          --gallery opens the developers' picture book of sprites, texts and controls
        """;

    public string? Data { get; private set; }
    public string? Events { get; private set; }
    public bool Television { get; private set; }
    public string? Tour { get; private set; }
    public bool Gallery { get; private set; }
    public bool Short { get; private set; }
    public string? Screen { get; private set; }
    public string? Picture { get; private set; }
    public bool TakesPictures => Tour is not null || Screen is not null;

    /// <summary>None when the arguments make no sense.</summary>
    public static Options? Parse(string[] arguments)
    {
        var options = new Options();
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var argument))
        {
            switch (argument)
            {
                case "--tv": options.Television = true; break;
                case "--gallery": options.Gallery = true; break;
                case "--short": options.Short = true; break;
                case "--data" when rest.TryDequeue(out var folder): options.Data = folder; break;
                case "--events" when rest.TryDequeue(out var file): options.Events = file; break;
                case "--tour" when rest.TryDequeue(out var folder): options.Tour = folder; break;
                case "--screen" when rest.Count >= 2: (options.Screen, options.Picture) = (rest.Dequeue(), rest.Dequeue()); break;
                default: return null;
            }
        }

        return options;
    }
}
