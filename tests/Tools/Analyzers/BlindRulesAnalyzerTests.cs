/*
 * Checks that code in the rules folder may tell the picture something but may not ask it for
 * values. Each case puts one member into a class Rule and lets Inspection.Of run the analyzer over
 * three files: the picture, a helper outside both folders, and the rule. The paths given to the
 * files matter, since the settings sort code by folder.
 */
using Analyzers;

namespace Tests;

public class BlindRulesAnalyzerTests
{
    /// <summary>
    /// Ends with a line break so that a case can append its exception as a line of its own.
    /// </summary>
    const string Settings = "rules Battle/Skills/\npicture Battle/Show/ Camera\nwritten Camera.Place: View\nwritten Body.Aside: View\n";
    /// <summary>
    /// View writes both members named in the settings' "written" lines, in one tuple assignment,
    /// and must cause no error.
    /// </summary>
    const string Picture = """
        public class Place { public float Position { get; set; } public void LookAt(float point) { } }
        public class Component { public Place Place { get; } = new(); protected virtual void OnFrame() { } }
        public class EvenStepsAttribute : System.Attribute { }
        public class Camera : Component { }
        namespace Game
        {
            public class Body { public float Aside { get; set; } public void Shine() { } public bool Shines() => true; }
            class View { void Move(Camera camera, Body body) => (camera.Place.Position, body.Aside) = (1, 2); }
        }
        """;
    /// <summary>
    /// Far reaches Body.Aside only through Seen, Near never does, and Tell throws the value away,
    /// so of the three only Far carries an answer back to a caller.
    /// </summary>
    const string Helper = """
        namespace Game
        {
            static class Helper
            {
                public static float Far(Body body) => Seen(body) * 2;
                public static float Near(Body body) => 1;
                public static void Tell(Body body) => Seen(body);
                static float Seen(Body body) => body.Aside;
            }
        }
        """;

    /// <summary>
    /// The expected list is exact, so a second error would fail a case too. A call whose result is
    /// dropped passes, as in body.Shines(); returning it gives GAME3. An exception that nothing
    /// needs is itself an error, GAME5. In the camera cases the exception covers reading
    /// camera.Place, which leaves the write as the one error, GAME4, even when it goes through a
    /// local variable.
    /// </summary>
    [Theory]
    [InlineData("", "void Cast(Body body) => body.Shine();")]
    [InlineData("", "void Cast(Body body) { body.Shines(); }")]
    [InlineData("", "bool Cast(Body body) => body.Shines();", "GAME3")]
    [InlineData("", "float Cast(Body body) => body.Aside;", "GAME3")]
    [InlineData("", "Place Cast(Camera camera) => camera.Place;", "GAME3")]
    [InlineData("may Rule: the player aims", "float Cast(Body body) => body.Aside;")]
    [InlineData("may Rule: the player aims", "void Cast(Body body) => body.Shine();", "GAME5")]
    [InlineData("", "float Cast(Body body) => Helper.Far(body);", "GAME6")]
    [InlineData("may Helper: the player aims", "float Cast(Body body) => Helper.Far(body);")]
    [InlineData("", "float Cast(Body body) => Helper.Near(body);")]
    [InlineData("", "void Cast(Body body) => Helper.Tell(body);")]
    [InlineData("", "void Cast(Body body) => body.Aside = 1;", "GAME4")]
    [InlineData("", "void Cast(Place place) => place.Position = 1;")]
    [InlineData("may Rule: it has a camera", "void Cast(Camera camera) => camera.Place.Position = 1;", "GAME4")]
    [InlineData("may Rule: it has a camera", "void Cast(Camera camera) => camera.Place.LookAt(1);", "GAME4")]
    [InlineData("may Rule: it has a camera", "void Cast(Camera camera) { var place = camera.Place; place.Position = 1; }", "GAME4")]
    [InlineData("", "class Part : Component { protected override void OnFrame() { } }", "GAME7")]
    [InlineData("", "[EvenSteps] class Part : Component { protected override void OnFrame() { } }")]
    public async Task RulesTellThePictureAndNeverAskIt(string exception, string member, string? error = null) =>
        Assert.Equal(error is null ? [] : [error], await Inspection.Of(new BlindRulesAnalyzer(), ("PictureOfFights.txt", Settings + exception),
            ("/src/Client/Battle/Show/Body.cs", Picture), ("/src/Client/Battle/Helper.cs", Helper), ("/src/Client/Battle/Skills/Rule.cs", $"namespace Game {{ class Rule {{ {member} }} }}")));
}
