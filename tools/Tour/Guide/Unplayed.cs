using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Text.RegularExpressions;
using GameClient;

namespace Tour;

/// <summary>Lists the methods of the game that no walk has called, except for those that scripts may call by name and those in Unplayed.txt.</summary>
static partial class Unplayed
{
    /// <summary>A body of so few bytes only hands on a value or a call.</summary>
    const int TrivialBody = 24;

    const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <param name="folder">Of the tour. What earlier tours have called there counts too.</param>
    public static void Print(string folder)
    {
        var called = Directory.GetFiles(folder, "*.calls", SearchOption.AllDirectories).SelectMany(File.ReadLines).ToHashSet();
        var checkout = Path.Combine(BuiltContent.Folder, "../..");
        var source = Path.GetFullPath(Path.Combine(checkout, "src/Client"));
        var excused = File.ReadLines(Path.Combine(checkout, "tools/Tour/Unplayed.txt")).Where(line => line is not ("" or ['#', ..])).ToList();
        var promised = File.ReadLines(Path.Combine(source, "Scripting/MembersForScripts.txt")).Select(line => line.Split(": "))
            .SelectMany(line => line.Skip(1).SelectMany(members => members.Split(' ')).Select(member => $"{line[0]}.{member}")).ToHashSet();

        var game = typeof(GameClient.Client).Assembly;
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(game.Location, ".pdb")));
        var reader = symbols.GetMetadataReader();
        var unplayed =
            from type in game.GetTypes()
            from method in type.GetMethods(All)
            where !called.Contains($"{type.FullName}.{method.Name}") && method.GetMethodBody()?.GetILAsByteArray()!.Length > TrivialBody
            let file = FileOf(method)
            where file is not null && !file.StartsWith("obj") && !file.Contains("/ForScripts/")
            let owner = type.FullName!.Split("+<")[0]
            let caller = Caller().Match($"{type.Name}.{method.Name}").Groups[1].Value
            where caller == "" ? !promised.Contains($"{owner}.{Accessor().Replace(method.Name, "")}") : called.Contains($"{owner}.{caller}")
            let name = caller == "" ? method.Name.Split('.')[^1] : $"{caller} (callback)"
            where !excused.Exists($"{file} {name}".StartsWith)
            group name by file into methods
            orderby methods.Key
            select $"{methods.Key}: {string.Join(", ", methods.Distinct())}";
        foreach (var line in unplayed)
            Console.WriteLine(line);

        string? FileOf(MethodBase method)
        {
            var lines = reader.GetMethodDebugInformation(MetadataTokens.MethodDefinitionHandle(method.MetadataToken & 0xFFFFFF));
            return lines.Document.IsNil ? null : Path.GetRelativePath(source, reader.GetString(reader.GetDocument(lines.Document).Name)).Replace('\\', '/');
        }
    }

    /// <summary>The compiler names a callback after the method that holds it.</summary>
    [GeneratedRegex(@"<([\w.]+)>")] private static partial Regex Caller();
    [GeneratedRegex("^[gs]et_")] private static partial Regex Accessor();
}
