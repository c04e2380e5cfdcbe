using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Tests;

public class ScreenlessModelAnalyzerTests
{
    const string Code = """
        namespace GameUI { class Board { public static void Show() { } } }
        namespace GameClient { class Model { void Tell() => GameUI.Board.Show(); } class Other { } }
        """;

    [Theory]
    [InlineData("", "GAME1")]
    [InlineData("Model", null)]
    [InlineData("# a comment\nModel\nOther", "GAME2")]
    public async Task LetsOnlyTheListedModelsNameScreens(string exceptions, string? error)
    {
        var compilation = CSharpCompilation.Create("Checked", [CSharpSyntaxTree.ParseText(Code, cancellationToken: TestContext.Current.CancellationToken)],
            [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)], new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        var found = await compilation.WithAnalyzers([new ScreenlessModelAnalyzer()], new AnalyzerOptions([new List("ModelsThatNameScreens.txt", exceptions)]))
            .GetAnalyzerDiagnosticsAsync(TestContext.Current.CancellationToken);
        Assert.Equal(error is null ? [] : [error], found.Select(diagnostic => diagnostic.Id));
    }

    sealed class List(string path, string text) : AdditionalText
    {
        public override string Path => path;
        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
