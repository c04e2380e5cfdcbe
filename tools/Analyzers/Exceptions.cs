using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// The classes that may do what a rule forbids to all others. One that no longer needs it is an error too, so the list can only become shorter.
/// </summary>
sealed class Exceptions(IEnumerable<string> names)
{
    readonly HashSet<string> names = new(names);
    readonly ConcurrentDictionary<string, bool> needed = new();

    /// <summary>The lines of the file that belongs to a rule, or null where the rule doesn't hold.</summary>
    public static IEnumerable<string>? Read(AnalyzerOptions options, string name, CancellationToken stop) =>
        options.AdditionalFiles.FirstOrDefault(file => Path.GetFileName(file.Path) == name)?.GetText(stop)!.Lines.Select(line => line.ToString().Trim());

    /// <summary>The outermost class round something, by which the lists name it.</summary>
    public static INamedTypeSymbol? Outer(ISymbol symbol)
    {
        var type = symbol as INamedTypeSymbol ?? symbol.ContainingType;
        while (type?.ContainingType is { } outer)
            type = outer;
        return type;
    }

    public bool Allow(INamedTypeSymbol type) => names.Contains(type.Name) && (needed[type.Name] = true);

    public void ReportUnneeded(CompilationAnalysisContext end, DiagnosticDescriptor error)
    {
        foreach (var name in names.Where(name => !needed.ContainsKey(name)))
            end.ReportDiagnostic(Diagnostic.Create(error, Location.None, name));
    }
}
