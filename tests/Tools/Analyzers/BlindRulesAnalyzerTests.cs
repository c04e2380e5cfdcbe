using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Tests;

public class BlindRulesAnalyzerTests
{
    const string Settings = "rules Battle/Skills\npicture Battle/Show Camera\nwritten Camera.Place: View\nwritten Body.Aside: View\n";
    const string Picture = """
        public class Place { public float Position { get; set; } }
        public class Camera { public Place Place { get; } = new(); }
        namespace Game
        {
            public class Body { public float Aside { get; set; } public void Shine() { } public bool Shines() => true; }
            class View { void Move(Camera camera, Body body) => (camera.Place.Position, body.Aside) = (1, 2); }
        }
        """;

    [Theory]
    [InlineData("", "void Cast(Body body) => body.Shine();")]
    [InlineData("", "bool Cast(Body body) => body.Shines();", "GAME3")]
    [InlineData("", "float Cast(Body body) => body.Aside;", "GAME3")]
    [InlineData("may Rule: the player aims", "float Cast(Body body) => body.Aside;")]
    [InlineData("may Rule: the player aims", "void Cast(Body body) => body.Shine();", "GAME5")]
    [InlineData("", "void Cast(Body body) => body.Aside = 1;", "GAME4")]
    [InlineData("", "void Cast(Place place) => place.Position = 1;")]
    [InlineData("may Rule: it has a camera", "void Cast(Camera camera) => camera.Place.Position = 1;", "GAME4")]
    public async Task RulesTellThePictureAndNeverAskIt(string exception, string member, string? error = null)
    {
        var stop = TestContext.Current.CancellationToken;
        var compilation = CSharpCompilation.Create("Checked",
            [
                CSharpSyntaxTree.ParseText(Picture, path: "/src/Client/Battle/Show/Body.cs", cancellationToken: stop),
                CSharpSyntaxTree.ParseText($"namespace Game {{ class Rule {{ {member} }} }}", path: "/src/Client/Battle/Skills/Rule.cs", cancellationToken: stop),
            ],
            [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)], new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        var found = await compilation.WithAnalyzers([new BlindRulesAnalyzer()], new AnalyzerOptions([new Text(Settings + exception)])).GetAnalyzerDiagnosticsAsync(stop);
        Assert.Equal(error is null ? [] : [error], found.Select(diagnostic => diagnostic.Id));
    }

    sealed class Text(string text) : AdditionalText
    {
        public override string Path => "PictureOfFights.txt";
        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
