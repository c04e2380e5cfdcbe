/*
 * Reads the arguments from a queue, so that an option with a value can take the next one itself.
 * Parse stops at the first argument it can't use, reports it and returns null, upon which Program
 * prints Help and ends with code 2.
 */
namespace Desktop;

/// <summary>The parsed command line.</summary>
sealed class Options
{
    /// <summary>
    /// Parse accepts neither --help nor --tour: Program answers --help when it stands alone, and
    /// refuses it beside other options.
    /// </summary>
    public const string Help = """
        Usage: play [--data FOLDER] [--events FILE] [--tv]
               play --gallery [--tv]
               play --tour --help

          --data     where preferences, caches and the local server's data are kept
          --events   writes down what the game reports about how it is played
          --tv       the television layout, 1920 x 1080
          --gallery  opens the developers' picture book of sprites, texts and controls
          --tour     another program, which plays and checks the game by itself
        """;

    public string? Data { get; private set; }
    public string? Events { get; private set; }
    public bool Television { get; private set; }
    public bool Gallery { get; private set; }

    /// <summary>Returns null if the arguments are invalid.</summary>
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
                // The guard takes the value off the queue; when nothing is left it fails, and the
                // option falls through to the error below. If an option is repeated, the last
                // value counts.
                case "--data" when rest.TryDequeue(out var folder): options.Data = folder; break;
                case "--events" when rest.TryDequeue(out var file): options.Events = file; break;
                default:
                    Console.Error.WriteLine($"The option {argument} is unknown or lacks its value.");
                    return null;
            }
        }

        return options;
    }
}
