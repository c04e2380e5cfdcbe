using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Tests;

/// <summary>Lets an analyzer read a few lines of code.</summary>
static class Inspection
{
    /// <param name="settings">The file that belongs to the analyzer's rule, and what it says.</param>
    /// <returns>The numbers of the errors found.</returns>
    public static async Task<IEnumerable<string>> Of(DiagnosticAnalyzer analyzer, (string Name, string Text) settings, params (string Path, string Code)[] files)
    {
        var stop = TestContext.Current.CancellationToken;
        var compilation = CSharpCompilation.Create("Checked", files.Select(file => CSharpSyntaxTree.ParseText(file.Code, path: file.Path, cancellationToken: stop)),
            [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)], new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        var found = await compilation.WithAnalyzers([analyzer], new AnalyzerOptions([new Settings(settings.Name, settings.Text)])).GetAnalyzerDiagnosticsAsync(stop);
        return found.Select(diagnostic => diagnostic.Id);
    }

    sealed class Settings(string path, string text) : AdditionalText
    {
        public override string Path => path;
        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
