using Analyzers;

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
    public async Task RulesTellThePictureAndNeverAskIt(string exception, string member, string? error = null) =>
        Assert.Equal(error is null ? [] : [error], await Inspection.Of(new BlindRulesAnalyzer(), ("PictureOfFights.txt", Settings + exception),
            ("/src/Client/Battle/Show/Body.cs", Picture), ("/src/Client/Battle/Skills/Rule.cs", $"namespace Game {{ class Rule {{ {member} }} }}")));
}
