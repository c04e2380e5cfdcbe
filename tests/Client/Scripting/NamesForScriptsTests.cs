/*
 * Reads the client's sources as text and compares the names declared there with the words in
 * sources, tools and content. One test looks for files whose types no second file names and
 * compares the folders ForScripts with their list in both directions. The other looks up listed
 * members by reflection in the built assembly. The first rests on regular expressions and not on a
 * compiler, so the same word with another meaning also counts as a use.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>
/// Scripts and servers address classes by name, also such as the game itself doesn't use. Those lie in folders <c>ForScripts</c>
/// and on the list <c>NamesForScripts.txt</c>; every other class has a user.
/// </summary>
public partial class NamesForScriptsTests
{
    static readonly string client = Path.Combine(Repository.Root, "src/Client");

    /// <summary>Tables, activities and skills' templates make these by name. <c>SparePartTests</c> runs the parts that no skill has yet.</summary>
    static readonly string[] madeByName = ["Tasks/Conditions/", "Items/Kinds/", "Battle/Skills/"];

    [Fact]
    public void Every_class_has_a_user_or_is_kept_for_scripts()
    {
        // Blank lines and lines that start with # are skipped. The rest is compared whole with the
        // declared names, so a line may hold nothing but the name.
        var kept = File.ReadLines(Path.Combine(client, "Scripting/NamesForScripts.txt")).Where(line => line is not ("" or ['#', ..])).ToHashSet();
        // Comments are cut out first, because a class that only a comment mentions has no user.
        // Paths are made relative with forward slashes, so that the prefixes and folder names
        // below match on Windows too.
        var code = Directory.GetFiles(client, "*.cs", SearchOption.AllDirectories)
            .Select(path => (Path: Path.GetRelativePath(client, path).Replace('\\', '/'), Text: Comment().Replace(File.ReadAllText(path), "")))
            .Where(file => !file.Path.StartsWith("bin/") && !file.Path.StartsWith("obj/")).ToList();

        // How many files name a word, once for each file.
        var users = new Dictionary<string, int>();
        // The client's own files are left out here, since they are counted from the code without
        // comments; otherwise each of their words would count twice.
        var others = new[] { ("src", "*.cs"), ("tools", "*.cs"), ("content", "*.xml"), ("content", "*.csv"), ("content", "*.lua"), ("content", "*.json") }
            .SelectMany(kind => Directory.GetFiles(Path.Combine(Repository.Root, kind.Item1), kind.Item2, SearchOption.AllDirectories))
            .Where(path => !path.StartsWith(client) && !BuildFolder().IsMatch(path)).Select(File.ReadAllText);
        // The set lets a file count once per word, however often it repeats it. That makes the
        // number comparable with 1 below.
        foreach (var text in code.Select(file => file.Text).Concat(others))
            foreach (var word in Word().Matches(text).Select(match => match.Value).ToHashSet())
                users[word] = users.GetValueOrDefault(word) + 1;

        List<string> problems = [], found = [];
        foreach (var (path, text) in code)
        {
            // One file may declare several types, and a single used one among them is enough for
            // the whole file.
            var types = Declaration().Matches(text).Select(match => match.Groups[1].Value).ToList();
            var isKept = path.Contains("/ForScripts/");
            found.AddRange(isKept ? types : []);
            // Nobody writes the name of a class of extensions, or the end of an attribute's name.
            var names = types.Concat(types.Select(type => type.EndsWith("Attribute") ? type[..^9] : type)).Concat(Extension().Matches(text).Select(match => match.Groups[1].Value));
            // The declaring file counts as one itself, so 1 means no user and 2 means one. A file
            // without a matched declaration passes, as does one with [BeforeFirstScene].
            var isUsed = types.Count == 0 || text.Contains("[BeforeFirstScene]") || names.Any(name => users.GetValueOrDefault(name) > 1);
            if (!isKept && !isUsed && !madeByName.Any(path.StartsWith))
                problems.Add($"{path} has no user: delete it, or keep it for scripts");
            // Find stops at the first unlisted type, so a file with two of them reports the second
            // only after the first is listed.
            if (isKept && types.Find(type => !kept.Contains(type)) is { } unlisted)
                problems.Add($"{unlisted} is missing on the list");
        }
        // The opposite direction: a name whose class was deleted or moved out of ForScripts must
        // leave the list as well.
        problems.AddRange(kept.Except(found).Select(name => $"{name} is on the list, but no class in a folder ForScripts"));
        Assert.True(problems.Count == 0, string.Join("\n", problems));
    }

    [Fact]
    public void Names_that_scripts_and_servers_use_stay()
    {
        const BindingFlags all = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;
        var game = typeof(GameClient.Client).Assembly;
        // A line such as "A.B: X Y" checks the type A.B and then its members X and Y; without ": "
        // it checks the type alone. When the type is absent or not visible, only its name is
        // reported and its members are skipped.
        var missing = File.ReadLines(Path.Combine(client, "Scripting/MembersForScripts.txt")).Where(line => !line.StartsWith('#'))
            .Select(line => line.Split(": ")).SelectMany(line => game.GetType(line[0]) is not { IsVisible: true } type
                ? [line[0]]
                : line.Skip(1).SelectMany(members => members.Split(' ')).Where(member => type.GetMember(member, all).Length == 0).Select(member => $"{line[0]}.{member}"));
        Assert.Empty(missing);
    }

    [GeneratedRegex(@"//[^\n]*")] private static partial Regex Comment();
    [GeneratedRegex(@"\w+")] private static partial Regex Word();
    [GeneratedRegex(@"[\\/](bin|obj)[\\/]")] private static partial Regex BuildFolder();
    /// <summary>
    /// Anchored at the start of a line, so indented and therefore nested types are not found. Group
    /// 1 is the bare name, without type parameters.
    /// </summary>
    [GeneratedRegex(@"^(?:public |internal |static |sealed |abstract |partial |readonly |unsafe )*(?:class|struct|interface|enum|record struct|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration();
    /// <summary>
    /// Group 1 is the method's name: "static int Count&lt;T&gt;(this " gives Count. A caller writes
    /// only this name, so it stands for the class of extensions.
    /// </summary>
    [GeneratedRegex(@"static [^=;(]*?(\w+)(?:<[^(>]*>)?\(this ")] private static partial Regex Extension();
}
