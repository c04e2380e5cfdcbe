/*
 * Keeps the list of skill parts in step with their source, and the content in step with the list.
 * One test builds a chapter for each folder of parts by joining reflection, which gives the
 * attributes, with the text of the source files, which gives the descriptions. The other walks
 * through the XML content and reports attributes that the same reflection doesn't know.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Game;

namespace Tests.Battle;

public partial class PartListTests
{
    static readonly string parts = Path.Combine(Repository.Root, "src/Client/Battle/Skills");
    /// <summary>
    /// Maps a file's name without extension to its path. Two parts' files of the same name would
    /// make ToDictionary throw, even in different folders.
    /// </summary>
    static readonly Dictionary<string, string> files = Directory.GetFiles(parts, "*.cs", SearchOption.AllDirectories).ToDictionary(path => Path.GetFileNameWithoutExtension(path));

    [Fact]
    public void All_parts_of_skills_are_on_the_list()
    {
        var page = Path.Combine(Repository.Root, "content/skill/README.md");
        var before = File.ReadAllText(page);
        // What stands before the first heading of the second level is written by hand and kept;
        // everything from there on is replaced. Ordinal order makes the result independent of the
        // culture.
        var after = before.Split("\n## ")[0].TrimEnd() + "\n" + string.Concat(Directory.GetDirectories(parts).Order(StringComparer.Ordinal).Select(Chapter));
        // Writes the page and still fails, so that the change is noticed. The next run finds both
        // texts equal and passes.
        if (after != before)
            File.WriteAllText(page, after);
        Assert.True(after == before, "content/skill/README.md was out of date. It has been written anew.");
    }

    [Fact]
    public void Skills_name_attributes_as_the_list_does()
    {
        var parts = typeof(SkillBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(SkillBaseAssist))).ToDictionary(type => type.Name);
        // The five names left out are accepted on every part. The rest must match the list in
        // upper and lower case too.
        var others =
            from file in Directory.EnumerateFiles(Path.Combine(Repository.Root, "content"), "*.xml", SearchOption.AllDirectories)
            from element in XDocument.Load(file).Descendants()
            where parts.ContainsKey(element.Name.LocalName)
            let listed = Attributes(parts[element.Name.LocalName]).ToList()
            from attribute in element.Attributes()
            where attribute.Name.LocalName is not ("field" or "name" or "active" or "replaces" or "enable") && !listed.Contains(attribute.Name.LocalName)
            select $"{Path.GetFileName(file)}: {element.Name} {attribute.Name}";
        Assert.Empty(others);
    }

    static string Chapter(string folder)
    {
        // A type gets a row if it bears the name of its file. GetType gives null for other files,
        // which OfType drops, and a folder without rows gets no heading.
        var rows = Directory.GetFiles(folder, "*.cs").Order(StringComparer.Ordinal)
            .Select(path => typeof(SkillBase).Assembly.GetType("Game." + Path.GetFileNameWithoutExtension(path)))
            .OfType<Type>().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(SkillBaseAssist)))
            .Select(type => $"| `{type.Name}` | {Summary(type)} | {string.Join(", ", Attributes(type))} |\n").ToList();
        return rows.Count == 0 ? "" : $"\n## {Path.GetFileName(folder)}\n\n| Part | | Attributes |\n|---|---|---|\n{string.Concat(rows)}";
    }

    /// <summary>The first sentence of the class's own comment.</summary>
    static string Summary(Type type)
    {
        var comment = Comment().Match(File.ReadAllText(files[type.Name]));
        Assert.True(comment.Success, $"Say in a comment what {type.Name} does.");
        var text = comment.Groups[1].Value.Replace("///", "");
        // Slashes and line breaks have to go before the sentence is sought, because its pattern
        // doesn't reach across lines. A text without a full stop gives an empty cell.
        text = Reference().Replace(text, "`$1`");
        return FirstSentence().Match(Space().Replace(text, " ").Trim()).Value;
    }

    /// <summary>
    /// Lists the settable fields that classes below SkillBaseAssist declare, without its own and
    /// without delegates. TemplateNameAttribute decides the name; otherwise the first letter is
    /// lowered, so CurePct becomes curePct.
    /// </summary>
    static IEnumerable<string> Attributes(Type type) =>
        (from field in type.GetFields(BindingFlags.Public | BindingFlags.Instance)
         where !field.IsInitOnly && field.DeclaringType!.IsSubclassOf(typeof(SkillBaseAssist)) && !field.FieldType.IsSubclassOf(typeof(Delegate))
         select field.GetCustomAttribute<TemplateNameAttribute>()?.Name ?? char.ToLowerInvariant(field.Name[0]) + field.Name[1..]).Distinct();

    /// <summary>
    /// The comment must begin at the start of a line, which passes over the indented ones of
    /// members, and no opening brace may stand between its end and the word class.
    /// </summary>
    [GeneratedRegex(@"^/// <summary>(.*?)</summary>[^{]*?\bclass ", RegexOptions.Singleline | RegexOptions.Multiline)] private static partial Regex Comment();
    /// <summary>
    /// Keeps the last name of a reference, so SkillBase.Affect becomes Affect.
    /// </summary>
    [GeneratedRegex("<(?:see cref|paramref name)=\"(?:\\w+\\.)*(\\w+)[^>]*/>")] private static partial Regex Reference();
    [GeneratedRegex(@"\s+")] private static partial Regex Space();
    /// <summary>
    /// A full stop counts when a space or the end follows, so a number like 1.5 doesn't cut the
    /// sentence.
    /// </summary>
    [GeneratedRegex(@"^.*?[.](?= |$)")] private static partial Regex FirstSentence();
}
