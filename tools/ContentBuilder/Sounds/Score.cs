/*
 * Parses the text of a score into settings, players and sections of steps, then turns these into
 * timed notes. Read runs ReadLines to the end before Play, so a setting such as the tempo holds
 * for the whole piece wherever it stands, and its last value wins. ReadLines hands lines to Open,
 * AddBars or Set, which fill the fields; a 'from' line reads another file into the same fields.
 * Play then walks the sections in order, with Length as its running clock.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace ContentBuilder.Sounds;

/// <summary>A note with its start and length in seconds.</summary>
readonly record struct Note(Instrument Instrument, float Start, float Length, float Frequency, float Gain, float Pan);

/// <summary>
/// A piece of music or a sound as text; content/sounds/README.md says how it is written.
/// </summary>
sealed partial class Score
{
    /// <summary>
    /// Accepts a tone such as #4'!, a - that holds the note before it, or a . for silence.
    /// </summary>
    [GeneratedRegex("^([#b]?[1-7][',]*!?|-|\\.)$")]
    private static partial Regex Tone { get; }

    /// <summary>
    /// The half tones of the seven tones of a major scale above its key.
    /// </summary>
    static readonly int[] Degrees = [0, 2, 4, 5, 7, 9, 11];
    /// <summary>
    /// The index of a letter is its distance from C in half tones: E is at 4 and F at 5, and the
    /// blanks are the black keys.
    /// </summary>
    const string Letters = "C D EF G A B";

    /// <summary>How late a player of music may be, in seconds, and by how much the strength of his notes varies.</summary>
    const float Late = .014f, Uneven = .17f;

    readonly Dictionary<string, Player> players = [];
    /// <summary>
    /// Section name, then player, then that player's steps. The empty name holds the bars written
    /// before any heading.
    /// </summary>
    readonly Dictionary<string, Dictionary<string, List<string>>> sections = [];

    /// <summary>The half tones by which sections are higher than written.</summary>
    readonly Dictionary<string, int> raised = [];
    string[] order = [""];
    float tempo = 120, step = .5f;
    /// <summary>
    /// The key counts half tones, with 60 as C4. The bar is the number of steps in a bar, 0 until
    /// the first line with a | sets it for the whole score.
    /// </summary>
    int key = 60, bar;

    readonly record struct Player(Instrument Instrument, float Gain, float Pan);

    /// <summary>The amount of reverb.</summary>
    public float Room { get; private set; } = .15f;

    /// <summary>Whether the end flows into the beginning.</summary>
    public bool Loops { get; private set; }
    public float Volume { get; private set; } = .8f;
    public float Length { get; private set; }
    public List<Note> Notes { get; } = [];

    /// <exception cref="ScoreException">A line cannot be parsed.</exception>
    public static Score Read(string file)
    {
        var score = new Score();
        score.ReadLines(file);
        score.Play();
        return score;
    }

    void ReadLines(string file)
    {
        var section = sections[""] = [];
        HashSet<string> written = [];
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            if (line.Trim() is "" or ['#', ..])
                continue;
            try
            {
                if (line.StartsWith('['))
                {
                    section = Open(line.Trim(' ', '[', ']').Split(' '));
                    written.Clear();
                }
                else if (line.Split(':') is [var player, var music])
                    AddBars(section, player, music, isNew: written.Add(player));
                else
                    Set(line.Split(' ', StringSplitOptions.RemoveEmptyEntries), Path.GetDirectoryName(file)!);
            }
            catch (Exception wrong) when (wrong is FormatException or IndexOutOfRangeException)
            {
                // A ScoreException from a file read by 'from' isn't caught here, so it goes on
                // naming the inner file and line.
                throw new ScoreException(file, number, wrong is FormatException ? wrong.Message : $"'{line.Trim()}' can't be read");
            }
        }
    }

    /// <summary>Begins a section: <c>B</c>, or <c>B from A up 5</c>.</summary>
    Dictionary<string, List<string>> Open(string[] words)
    {
        var name = words[0];
        // A section that is opened again loses its old raise. The raise of a model isn't taken
        // over either.
        raised.Remove(name);
        if (words is [.., "up", var halfTones])
            raised[name] = int.Parse(halfTones, CultureInfo.InvariantCulture);
        if (words is not [_, "from", var model, ..])
            return sections[name] = [];
        if (!sections.TryGetValue(model, out var lines))
            throw new FormatException($"there is no section '{model}' yet");
        // The copy shares its step lists with the model, so a player's first line here must start
        // a new list instead of adding to the shared one.
        return sections[name] = new(lines);
    }

    /// <param name="isNew">Replaces what the section has taken from another.</param>
    void AddBars(Dictionary<string, List<string>> section, string player, string music, bool isNew)
    {
        if (!players.ContainsKey(player))
            throw new FormatException($"nobody plays the '{player}'");
        if (isNew)
            section[player] = [];
        var steps = section[player];
        foreach (var text in music.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var tones = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // The line '1 3 5 3 | 1 - - .' sets the bar to 4 if it is still 0, and a later bar of
            // 3 steps is refused. A line without | may have any length.
            if (music.Contains('|') && tones.Length != (bar = bar == 0 ? tones.Length : bar))
                throw new FormatException($"the bar '{text}' has {tones.Length} steps, not {bar}");
            if (tones.SelectMany(tone => tone.Split('/', '+')).FirstOrDefault(tone => !Tone.IsMatch(tone)) is { } wrong)
                throw new FormatException($"'{wrong}' is no tone");
            steps.AddRange(tones);
        }
    }

    void Set(string[] words, string folder)
    {
        switch (words[0])
        {
            case "from": ReadLines(Path.Combine(folder, words[1] + ".txt")); break;
            case "tempo": tempo = Number(words[1]); break;
            case "step": step = Number(words[1]); break;
            case "room": Room = Number(words[1]); break;
            case "volume": Volume = Number(words[1]); break;
            case "loop": Loops = true; break;
            case "once": Loops = false; break;
            case "order": order = words[1..]; break;
            // C4 gives 0 + 12 * (4 + 1) = 60, and F#3 gives 5 + 1 + 48 = 54.
            case "key": key = Letters.IndexOf(words[1][0]) + (words[1].Contains('#') ? 1 : 0) + 12 * (words[1][^1] - '0' + 1); break;
            // The settings above are matched first. Other lines define a player by name, gain and
            // an optional pan; without 'as' the name is also that of the instrument.
            case var player when Instrument.All.TryGetValue(words is [.., "as", var other] ? other : player, out var instrument):
                players[player] = new(instrument, Number(words[1]), words.Length > 2 && words[2] != "as" ? Number(words[2]) : 0);
                break;
            default: throw new FormatException($"there is no instrument or setting '{words[0]}'");
        }
    }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    void Play()
    {
        // With the default tempo and step, a step lasts .5 * 60 / 120 = .25 seconds.
        var seconds = step * 60 / tempo;
        foreach (var name in order)
        {
            foreach (var (player, steps) in sections[name])
                Play(players[player], steps, seconds, raised.GetValueOrDefault(name));
            // Length moves on after the last player, since all players of a section start together
            // at its old value. The longest one sets the section's end.
            Length += sections[name].Values.Max(steps => steps.Count) * seconds;
        }
    }

    void Play(Player player, List<string> steps, float seconds, int up)
    {
        for (var i = 0; i < steps.Count; i++)
        {
            if (steps[i] is "-" or ".")
                continue;
            var held = 1;
            while (i + held < steps.Count && steps[i + held] == "-")
                held++;
            // Notes joined like 5/6 share one step, and only the last can be held.
            var parts = steps[i].Split('/');
            for (var part = 0; part < parts.Length; part++)
            {
                var start = Length + (i + (float)part / parts.Length) * seconds;
                // In '5/6 -' the 5 lasts half a step, while the 6 starts at .5 and lasts 2 - 1 +
                // .5 = 1.5 steps.
                var length = (part == parts.Length - 1 ? held - 1 + 1f / parts.Length : 1f / parts.Length) * seconds;
                foreach (var tone in parts[part].Split('+').Where(tone => tone != "."))
                {
                    var gain = player.Gain * (tone.EndsWith('!') ? 1.4f : 1);
                    var note = new Note(player.Instrument, start, length, Frequency(tone, up), gain, player.Pan);
                    // Only a score that loops is humanised. If no bar was set, Max avoids a
                    // division by zero and each step counts as the first of a bar.
                    Notes.Add(Loops ? Humanise(note, isFirst: part == 0 && i % Math.Max(bar, 1) == 0) : note);
                }
            }
        }
    }

    /// <summary>Nobody plays two notes alike. The same score sounds the same in every build, though.</summary>
    Note Humanise(Note note, bool isFirst) => note with
    {
        Start = note.Start + Late * Chance(2 * Notes.Count),
        Gain = note.Gain * (1 + Uneven * (2 * Chance(2 * Notes.Count + 1) - 1)) * (isFirst ? 1.12f : 1),
    };

    /// <summary>A number from 0 to 1 that looks random.</summary>
    static float Chance(int index)
    {
        // Hashes the index. Humanise passes 2n and 2n + 1 for note n, so delay and strength vary
        // apart from each other. Index 0 gives 0, so the first note is exactly on time.
        var mixed = (uint)index * 2654435761;
        mixed = (mixed ^ mixed >> 15) * 2246822519;
        return (mixed ^ mixed >> 13) / (float)uint.MaxValue;
    }

    /// <summary>1 to 7 of the key, with ' for each octave up, a comma for each down, b or # before it for a half tone.</summary>
    float Frequency(string tone, int up)
    {
        var digit = tone.IndexOfAny([.. "1234567"]);
        // In key 60, a 5 gives 60 + 7 = 67 and #4' gives 60 + 5 + 12 + 1 = 78. On this scale 69 is
        // the A of 440 Hz.
        var half = key + up + Degrees[tone[digit] - '1'] + 12 * (tone.Count(mark => mark == '\'') - tone.Count(mark => mark == ','))
            + (tone[0] == '#' ? 1 : tone[0] == 'b' ? -1 : 0);
        return 440 * MathF.Pow(2, (half - 69) / 12f);
    }
}
