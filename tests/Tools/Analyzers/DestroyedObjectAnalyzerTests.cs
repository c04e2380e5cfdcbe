/*
 * Checks which null tests on engine objects the analyzer refuses and which it lets pass. Each case
 * is one statement, which Check sets into a small method with parameters of several types,
 * compiles against the engine and hands to DestroyedObjectAnalyzer. Refuses expects exactly one
 * ENGINE1, Allows expects nothing.
 */
using System.Collections.Immutable;
using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Tests;

public class DestroyedObjectAnalyzerTests
{
    /// <summary>
    /// The library that holds object, the System.Runtime.dll beside it through which compiled
    /// assemblies name the basic types, and the engine. Without them the snippets would not
    /// compile.
    /// </summary>
    static readonly MetadataReference[] references =
    [
        MetadataReference.CreateFromFile(typeof(object).Assembly.Location),
        MetadataReference.CreateFromFile(Path.Combine(Path.GetDirectoryName(typeof(object).Assembly.Location)!, "System.Runtime.dll")),
        MetadataReference.CreateFromFile(typeof(EngineObject).Assembly.Location),
    ];

    /// <summary>
    /// These forms test the bare reference and pass by the == operator of the type. A type
    /// parameter limited to Component counts like an engine object.
    /// </summary>
    [Theory]
    [InlineData("_ = place?.Index;")]
    [InlineData("_ = place ?? other;")]
    [InlineData("place ??= other;")]
    [InlineData("_ = place is null;")]
    [InlineData("_ = place is not null;")]
    [InlineData("_ = place is { } found;")]
    [InlineData("_ = place is { Index: 1 };")]
    [InlineData("_ = place switch { null => 1, _ => 2 };")]
    [InlineData("_ = constrained?.ToString();")]
    public async Task Refuses(string statement) => Assert.Equal("ENGINE1", Assert.Single(await Check(statement)).Id);

    /// <summary>
    /// Allowed are ==, a pattern that asks for another type, values that are no engine objects, an
    /// unlimited type parameter, and a test made directly on the result of Get.
    /// </summary>
    [Theory]
    [InlineData("_ = place == null ? other : place;")]
    [InlineData("_ = place is RectPlace { Width: 1 };")]
    [InlineData("_ = text?.Length ?? 1;")]
    [InlineData("_ = text is { Length: 1 } or null;")]
    [InlineData("_ = number is null;")]
    [InlineData("_ = anything?.ToString();")]
    [InlineData("_ = place.Object.Get<Place>()?.Index;")]
    [InlineData("_ = place.Object.Get<Place>() ?? other;")]
    [InlineData("_ = place.Object.Get<Place>() is { } found;")]
    [InlineData("_ = place.Object.Get<Place>() is not null;")]
    public async Task Allows(string statement) => Assert.Empty(await Check(statement));

    static async Task<ImmutableArray<Diagnostic>> Check(string statement)
    {
        // With two dollar signs only doubled braces insert the statement; single ones stay part of
        // the code.
        var code = $$"""
            using Engine;
            class C
            {
                void M<T, A>(Place place, Place other, string text, int? number, T constrained, A anything) where T : Component
                {
                    {{statement}}
                }
            }
            """;
        var compilation = CSharpCompilation.Create("Checked", [CSharpSyntaxTree.ParseText(code, cancellationToken: TestContext.Current.CancellationToken)],
            references, new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        // A snippet that does not compile could pass Allows for the wrong reason, so errors fail
        // the test first; warnings do not matter.
        Assert.DoesNotContain(compilation.GetDiagnostics(TestContext.Current.CancellationToken), found => found.Severity == DiagnosticSeverity.Error);
        return await compilation.WithAnalyzers([new DestroyedObjectAnalyzer()]).GetAnalyzerDiagnosticsAsync(TestContext.Current.CancellationToken);
    }
}
