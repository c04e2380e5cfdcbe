using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace ContentBuilder.Sprites;

/// <summary>
/// Joins hand-drawn parts into pictures of heroes and things, and puts colours in the place of their marks.
/// Every picture is an SVG document.
/// </summary>
sealed partial class Composer
{
    static readonly JsonSerializerOptions AnyCase = new() { PropertyNameCaseInsensitive = true };
    static readonly Rgb Night = Rgb.Parse("#1B1322");

    /// <summary>
    /// Usable while its JsonDocument isn't disposed, so the document is left open.
    /// </summary>
    readonly JsonElement parts;
    readonly Dictionary<char, string> symbolOfWord = [];
    readonly Dictionary<char, (string Symbol, string Element)> skillOfWord = [];

    public Composer(string partsFile)
    {
        parts = JsonDocument.Parse(File.ReadAllBytes(partsFile)).RootElement;
        // A character may stand in just one entry of itemWords, as Add throws on a second.
        foreach (var entry in parts.GetProperty("itemWords").EnumerateObject())
            foreach (var word in entry.Value.GetString()!)
                symbolOfWord.Add(word, entry.Name);
        // Here a character may come up again: TryAdd keeps the first entry, so the order of
        // skillWords matters.
        foreach (var entry in parts.GetProperty("skillWords").EnumerateArray())
            foreach (var word in Text(entry, "characters"))
                skillOfWord.TryAdd(word, (Text(entry, "symbol"), Text(entry, "element")));
    }

    public IEnumerable<string> Symbols => Names("symbol");
    public IEnumerable<string> Looks => Names("heroes");

    /// <summary>Returns the symbol for the last known character of an item's name, or null if a paper seal should be used.</summary>
    public string? SymbolFor(string itemName)
    {
        for (var i = itemName.Length - 1; i >= 0; i--)
            if (symbolOfWord.TryGetValue(itemName[i], out var symbol))
                return symbol;
        return null;
    }

    /// <summary>Returns the symbol and the element that suit a skill's name.</summary>
    public (string Symbol, string Element) SkillFor(string skillName)
    {
        for (var i = skillName.Length - 1; i >= 0; i--)
            if (skillOfWord.TryGetValue(skillName[i], out var found))
                return found;
        return ("slash", "物");
    }

    /// <summary>Returns a natural colour for an item that stands out against its grade's colour.</summary>
    public Rgb NaturalColour(string symbol, int grade, int id)
    {
        Rgb[] colours = parts.GetProperty("natural").TryGetProperty(symbol, out var list)
            ? [.. list.EnumerateArray().Select(colour => Rgb.Parse(colour.GetString()!))]
            : [Rgb.Parse("#3E9DA8"), Rgb.Parse("#C8452F"), Rgb.Parse("#EDB84A")];
        var gradeHue = Grade(grade).Main.Hue;
        for (var i = 0; i < colours.Length; i++)
        {
            // The id picks the first candidate and the loop goes round from there: of 3 colours,
            // id 4 tries 1, 2 and 0. The casts to uint keep the index from being negative.
            var colour = colours[(int)(((uint)id + (uint)i) % colours.Length)];
            var apart = Math.Abs(colour.Hue - gradeHue);
            // Hues lie on a circle: 350 and 10 differ by 340, but 360 - 340 = 20 is what counts,
            // and that is too near. Grade 1 and greyish colours pass without this test.
            if (grade == 1 || colour.Saturation < .25 || Math.Min(apart, 360 - apart) > 30)
                return colour;
        }
        // Reached when each colour is too near to that of the grade, or when the list is empty.
        return Rgb.Parse("#F3E7CF");
    }

    /// <summary>
    /// A grade outside 1 to 6 takes the nearest one, so 0 looks like 1 and 9 like 6.
    /// </summary>
    public (Rgb Light, Rgb Main, Rgb Deep) Grade(int grade) => Triple("grades", $"{Math.Clamp(grade, 1, 6)}");

    public (Rgb Light, Rgb Main, Rgb Deep) Element(string element) => Triple("elements", element);

    /// <summary>
    /// The origin is the middle of the picture, which reaches 52 units to each side.
    /// </summary>
    public string Symbol(string name, IReadOnlyDictionary<string, string>? colours = null) =>
        Document("-52 -52 104 104", Part("symbol", name), Palette("symbolColours", colours));

    public Look Read(string name)
    {
        if (!parts.GetProperty("heroes").TryGetProperty(name, out var entry))
            throw new FormatException($"there is no look '{name}'");
        // Starts from the defaults and replaces whole properties; one that is itself an object
        // isn't merged with its default.
        var look = JsonObject.Create(parts.GetProperty("defaults"))!;
        foreach (var part in entry.EnumerateObject())
            look[part.Name] = JsonNode.Parse(part.Value.GetRawText());
        return look.Deserialize<Look>(AnyCase)!;
    }

    /// <summary>A hero from head to foot, or only the bust that fills a cell.</summary>
    public string Hero(Look look, bool bust = false)
    {
        // The robe sets the default sleeve and also the place of the hands, even if the look names
        // another sleeve.
        var tight = look.Robe is "armor" or "martial";
        var sleeve = look.Sleeve ?? (tight ? "tight" : "wide");
        // An unknown robe falls back to hanfu, whereas Part throws for an unknown name.
        var robe = parts.GetProperty("robe").TryGetProperty(look.Robe, out var known) ? known : parts.GetProperty("robe").GetProperty("hanfu");
        var arm = parts.GetProperty("sleeve").GetProperty(sleeve);
        // An empty hand hangs at this place, and the grip moves an armed one. Side 1 is the left
        // of the picture: under a tight robe its palm is at x = -130, and side -1 has it at 130.
        var hand = tight ? (X: 130, Y: 352) : (X: 128, Y: 398);
        var grip = tight ? "translate(-168,284)" : "translate(-158,252)";
        (string Weapon, int Side)[] arms = bust ? [("", -1), ("", 1)] : [(Part("weapon", look.Left), -1), (Part("weapon", look.Weapon), 1)];
        const string Palm = """<circle r="21" fill="@S" stroke="$Sk" stroke-width="3.5"/>""";
        const string Fingers = """<path d="M-12,-6 H12 M-13,4 H13" fill="none" stroke="$Sk" stroke-width="3" stroke-linecap="round" opacity=".55"/>""";

        // SVG paints later elements over earlier ones, so the calls of Add below go from back to
        // front and their order matters.
        var body = new StringBuilder();
        void Add(string fragment, string transform = "")
        {
            if (fragment != "")
                body.Append(transform == "" ? fragment : $"""<g transform="{transform}">{fragment}</g>""");
        }

        if (!bust || look.Aura is "halo" or "tails")
            Add(Part("aura", look.Aura));
        // Both arms of a bust are empty, so the weapon is shown behind the body instead.
        if (bust)
            Add(Part("weapon", look.Weapon), "translate(40,150) rotate(42) scale(-1,1)");
        Add(Part("back", look.Back), $"translate(0,100) scale(1.1,.98) translate({-5 * look.Turn},-110)");
        if (!bust)
            Add(Text(robe, "legs"));
        Add(Text(robe, "skirt"));
        foreach (var (weapon, side) in arms)
        {
            // An empty hand comes before its sleeve, so that the sleeve can cover it.
            if (weapon == "")
                Add(Palm, $"translate({-side * hand.X},{hand.Y})");
            Add(Text(arm, weapon == "" ? "down" : "hold"), $"scale({side},1)");
        }
        Add("""<path d="M-24,92 V132 C-10,146 10,146 24,132 V92Z" fill="$Sd" stroke="$Sk" stroke-width="3"/>""");
        Add(Text(robe, "torso"));
        foreach (var (weapon, side) in arms.Where(arm => arm.Weapon != ""))
        {
            // Weapons come after the torso and the hand after its weapon, so that the fingers
            // close over it.
            Add(weapon, $"scale({side},1) {grip} rotate(-8) scale(1.15)");
            Add(Palm + Fingers, $"scale({side},1) {grip}");
        }
        if (look.Robe == "armor")
        {
            Add(parts.GetProperty("pad").GetString()!);
            Add(parts.GetProperty("pad").GetString()!, "scale(-1,1)");
        }
        // Transforms apply from right to left: the point (0,104) of the head goes to the origin,
        // is scaled and tilted about there, and is then set on the neck at (0,112).
        Add(Head(look), $"translate(0,112) rotate({look.Tilt}) scale(1.2) translate(0,-104)");
        return Document(bust ? "-195 -220 390 390" : "-375 -350 750 980", body.ToString(), Palette("heroColours", look.Pal));
    }

    string Head(Look look)
    {
        // The head seems to turn because its features shift by different amounts: 16 units per
        // turn for the nose, 15 for the mouth, 13 for the eyes and 3 for the front hair, while the
        // outline of the face stays.
        var turn = look.Turn;
        var hat = Part("hat", look.Hat);
        // These two are painted before the face, so face and front hair can cover them. Other hats
        // come last, over the whole head.
        var hatBehindHair = look.Hat is "fox" or "horns";
        var front = Part("front", look.Front);

        var head = new StringBuilder();
        head.Append(Part("top", look.Top));
        if (hatBehindHair)
            head.Append(hat);
        head.Append(look.Ear == "point"
            ? """<g fill="$S" stroke="$Sk" stroke-width="3.5"><path d="M-84,8 C-104,-2 -128,-16 -146,-14 C-134,20 -110,48 -84,46Z"/><path transform="scale(-1,1)" d="M-84,8 C-104,-2 -128,-16 -146,-14 C-134,20 -110,48 -84,46Z"/></g>"""
            : """<g fill="$S" stroke="$Sk" stroke-width="3.5"><ellipse cx="-90" cy="30" rx="14" ry="20"/><ellipse cx="90" cy="30" rx="14" ry="20"/></g>""");
        head.Append($"""<path d="{parts.GetProperty("face").GetString()}" fill="@S" stroke="$Sk" stroke-width="3.5"/>""");

        // This fragment must leave one group open, which the closing tag after the cheeks ends.
        // The shadows and cheeks between them belong to that group.
        head.Append(parts.GetProperty("faceClip").GetString());
        // The shadow is the path of the front hair again, 4 units to the right of it and 15 down.
        if (front != "")
            head.Append($"""<path transform="translate({4 + 3 * turn},15)" d="{front}" fill="$Sd" opacity=".6"/>""");
        head.Append("""<path d="M94,-20 C70,30 60,80 10,116 L100,120Z" fill="$Sd" opacity=".34"/>""");
        foreach (var side in (int[])[-1, 1])
            head.Append($"""<ellipse cx="{54 * side + 13 * turn}" cy="66" rx="22" ry="12" fill="#F0705F" opacity=".34"/>""");
        head.Append("</g>");

        foreach (var side in (int[])[-1, 1])
        {
            var x = 44 * side + 13 * turn;
            // Eye and brow are drawn for side 1, and a negative width mirrors them for side -1.
            // With a turn of 1, the eye at x = 57 narrows to .87 while the one at -31 keeps its
            // full width of -1.
            var width = side * (1 - .13 * Math.Max(0, turn * side));
            head.Append($"""<g transform="translate({x},30) scale({width},1)">{Part("eye", look.Eye)}</g>""");
            // The glints stand outside the mirrored group, so that both eyes catch the light on
            // the same side.
            if (look.Eye is not ("closed" or "laughing"))
                head.Append($"""<g fill="#fff"><circle cx="{x - 6}" cy="20" r="7"/><circle cx="{x + 9}" cy="43" r="3.4" opacity=".85"/></g>""");
            // A look without a brow takes the one named like its eye, so such an eye needs an
            // entry among the brows too.
            head.Append($"""<path transform="translate({x},32) scale({width},1)" d="{Part("brow", look.Brow ?? look.Eye)}" fill="$Hk"/>""");
        }

        var bridge = turn < 0 ? -5 : 5;
        head.Append($"""<path d="M{2 + 16 * turn},54 l{bridge},6 l-5,2" fill="none" stroke="$Sk" stroke-width="3.2" stroke-linecap="round" opacity=".7"/>""");
        var mouth = $"""<g transform="translate({15 * turn},0)">{Part("mouth", look.Mouth)}{Part("mark", look.Mark)}</g>""";
        var beard = Part("beard", look.Beard);
        // A laughing mouth lies over the beard, any other mouth under it.
        head.Append(look.Mouth == "laughing" ? beard + mouth : mouth + beard);
        if (front != "")
            head.Append($"""<g transform="translate({3 * turn},0)"><path d="{front}" fill="@H" stroke="$Hk" stroke-width="4" stroke-linejoin="round"/>{parts.GetProperty("shine").GetString()}{Part("strand", look.Front)}</g>""");
        head.Append(Part("lock", look.Lock));
        if (!hatBehindHair)
            head.Append(hat);
        return head.ToString();
    }

    static string Document(string viewBox, string body, Dictionary<char, Rgb> colours)
    {
        // Filled while Replace runs, so the gradients must be written after it. Sorting keeps
        // their order the same whatever the order of the marks.
        var used = new SortedSet<char>();
        body = Mark().Replace(body, mark =>
        {
            var letter = mark.Groups[2].ValueSpan[0];
            if (!colours.TryGetValue(letter, out var colour))
                throw new FormatException($"no colour for the mark '{mark.Value}'");
            // An @ mark links to a gradient, which has no tones, so an l, d or k matched behind
            // the letter is put back as text.
            if (mark.Groups[1].ValueSpan[0] == '@')
            {
                used.Add(letter);
                return $"url(#fill{letter}){mark.Groups[3].Value}";
            }
            var skin = letter == 'S';
            // $H gives the colour itself and $Hk its line colour. Skin, the letter S, has its own
            // way to get a shade and a line.
            var tone = mark.Groups[3].Value switch
            {
                "l" => colour.Lit,
                "d" => skin ? colour.SkinShade : colour.Shade,
                "k" => skin ? colour.SkinLine : colour.Line,
                _ => colour,
            };
            return tone.ToString();
        });
        var size = viewBox.Split(' ');
        return $"""<svg xmlns="http://www.w3.org/2000/svg" width="{size[2]}" height="{size[3]}" viewBox="{viewBox}"><defs>{string.Concat(used.Select(letter => Gradient(letter, colours[letter])))}</defs>{body}</svg>""";
    }

    /// <summary>
    /// S and E run straight down, and E goes from Night at the top to its lit colour at the bottom.
    /// Other letters get a slanted gradient.
    /// </summary>
    static string Gradient(char letter, Rgb colour) => letter switch
    {
        'S' => Gradient(letter, "0", "0", "0", "1",
            (0, colour.Mix(Rgb.Parse("#FFF4E6"), .35)), (.55, colour), (1, colour.Times(.97, .88, .85))),
        'E' => Gradient(letter, "0", "0", "0", "1",
            (0, Night), (.36, colour.Shade.Mix(Night, .25)), (.7, colour), (1, colour.Lit)),
        _ => Gradient(letter, ".25", "0", ".6", "1",
            (0, colour.Mix(colour.Lit, .55)), (.45, colour), (1, colour.Mix(colour.Shade, .85))),
    };

    static string Gradient(char letter, string x1, string y1, string x2, string y2, params (double Offset, Rgb Colour)[] stops) =>
        $"""<linearGradient id="fill{letter}" x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}">{string.Concat(stops.Select(stop =>
            $"""<stop offset="{stop.Offset}" stop-color="{stop.Colour}"/>"""))}</linearGradient>""";

    Dictionary<char, Rgb> Palette(string defaults, IReadOnlyDictionary<string, string>? own)
    {
        // Just the first character of a name counts, so two defaults that begin with the same
        // letter would make ToDictionary throw. A picture's own colours may replace letters or add
        // new ones.
        var colours = parts.GetProperty(defaults).EnumerateObject().ToDictionary(entry => entry.Name[0], entry => Rgb.Parse(entry.Value.GetString()!));
        foreach (var (letter, colour) in own ?? new Dictionary<string, string>())
            colours[letter[0]] = Rgb.Parse(colour);
        return colours;
    }

    (Rgb, Rgb, Rgb) Triple(string table, string key)
    {
        var colours = parts.GetProperty(table).GetProperty(key);
        return (Rgb.Parse(colours[0].GetString()!), Rgb.Parse(colours[1].GetString()!), Rgb.Parse(colours[2].GetString()!));
    }

    IEnumerable<string> Names(string kind) => parts.GetProperty(kind).EnumerateObject().Select(entry => entry.Name);

    /// <summary>
    /// Names the kind and the part when it throws, so that a misspelt look can be found. A part
    /// that should draw nothing still needs an entry, with empty text.
    /// </summary>
    string Part(string kind, string name) =>
        parts.GetProperty(kind).TryGetProperty(name, out var part) ? part.GetString()! : throw new FormatException($"there is no {kind} '{name}'");

    static string Text(JsonElement entry, string name) => entry.GetProperty(name).GetString()!;

    [GeneratedRegex(@"([$@])([A-Z])([ldk]?)")]
    private static partial Regex Mark();
}
