using System.Reflection;
using System.Text.RegularExpressions;
using Game;

namespace Tests.Battle;

public partial class PartListTests
{
    static readonly string parts = Path.Combine(Repository.Root, "src/Client/Battle/Skills");
    static readonly Dictionary<string, string> files = Directory.GetFiles(parts, "*.cs", SearchOption.AllDirectories).ToDictionary(path => Path.GetFileNameWithoutExtension(path));

    [Fact]
    public void All_parts_of_skills_are_on_the_list()
    {
        var page = Path.Combine(Repository.Root, "content/skill/README.md");
        var before = File.ReadAllText(page);
        var after = before.Split("\n## ")[0].TrimEnd() + "\n" + string.Concat(Directory.GetDirectories(parts).Order(StringComparer.Ordinal).Select(Chapter));
        if (after != before)
            File.WriteAllText(page, after);
        Assert.True(after == before, "content/skill/README.md was out of date. It has been written anew.");
    }

    static string Chapter(string folder)
    {
        var rows = Directory.GetFiles(folder, "*.cs").Order(StringComparer.Ordinal)
            .Select(path => typeof(SkillBase).Assembly.GetType("Game." + Path.GetFileNameWithoutExtension(path)))
            .OfType<Type>().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(SkillBaseAssist)))
            .Select(type => $"| `{type.Name}` | {Summary(type)} | {string.Join(", ", Attributes(type))} |\n").ToList();
        return rows.Count == 0 ? "" : $"\n## {Path.GetFileName(folder)}\n\n| Part | | Attributes |\n|---|---|---|\n{string.Concat(rows)}";
    }

    /// <summary>The first sentence about the class, or else about the one that it derives from.</summary>
    static string Summary(Type type)
    {
        if (!files.TryGetValue(type.Name, out var file) || !Comment().IsMatch(File.ReadAllText(file)))
            return Summary(type.BaseType!);
        var text = Comment().Match(File.ReadAllText(file)).Groups[1].Value.Replace("///", "");
        text = Reference().Replace(text, "`$1`");
        return FirstSentence().Match(Space().Replace(text, " ").Trim()).Value;
    }

    static IEnumerable<string> Attributes(Type type) =>
        from field in type.GetFields(BindingFlags.Public | BindingFlags.Instance)
        where !field.IsInitOnly && field.DeclaringType!.IsSubclassOf(typeof(SkillBaseAssist)) && !field.FieldType.IsSubclassOf(typeof(Delegate))
        select field.GetCustomAttribute<TemplateNameAttribute>()?.Name ?? char.ToLowerInvariant(field.Name[0]) + field.Name[1..];

    [GeneratedRegex(@"^/// <summary>(.*?)</summary>[^{]*?\bclass ", RegexOptions.Singleline | RegexOptions.Multiline)] private static partial Regex Comment();
    [GeneratedRegex("<(?:see cref|paramref name)=\"(?:\\w+\\.)*(\\w+)[^>]*/>")] private static partial Regex Reference();
    [GeneratedRegex(@"\s+")] private static partial Regex Space();
    [GeneratedRegex(@"^.*?[.](?= |$)")] private static partial Regex FirstSentence();
}
