/*
 * Tests what a face shows: which features are visible, how expressions replace each other, how the
 * eyes shift for a viewer at the side, and that the clips name known expressions. A Face is driven
 * by Show, which takes the time that has passed, and Place then writes its features into rows that
 * the tests read. The built content is needed, so the constructor sets the static ContentFolder
 * and Dispose empties it again.
 */
using GameClient;

namespace Tests.Models;

public sealed class FaceTests : GameTest
{
    public FaceTests() => App.ContentFolder = BuiltContent.Folder;

    public override void Dispose()
    {
        base.Dispose();
        App.ContentFolder = "";
    }

    static bool Shows(Face face, string feature)
    {
        var features = Skeleton.Figure.Features;
        var rows = new Vector4[features.Length * 3];
        // Place fills three rows for each feature, in the order of Features. A feature whose first
        // row is left all zero counts as hidden.
        face.Place(Matrix.Identity, rows);
        return rows[Array.FindIndex(features, other => other.Name == feature) * 3] != default;
    }

    [Fact]
    public void A_mouth_opens_for_a_shout_and_closes_again()
    {
        var (face, expressions) = (new Face(Skeleton.Figure), Skeleton.Figure.Expressions);
        // On a new face a step of 0 is enough to show the expression. The loops below take 20 ·
        // .016 = .32 seconds, in which a change must be complete.
        face.Show(expressions["plain"], 2, null, 0);
        Assert.True(Shows(face, "mouth") && !Shows(face, "shout"));

        for (var i = 0; i < 20; i++)
            face.Show(expressions["fierce"], 2, null, .016f);
        Assert.True(Shows(face, "shout") && !Shows(face, "mouth") && Shows(face, "eyeL"));

        for (var i = 0; i < 20; i++)
            face.Show(expressions["plain"], 2, null, .016f);
        Assert.True(Shows(face, "mouth") && !Shows(face, "shout"));
    }

    [Fact]
    public void Only_a_stronger_expression_cuts_off_one_that_cannot_yet_be_read()
    {
        var feelings = new Feelings();
        Assert.Equal("hurt", Next("hurt"));
        Assert.Equal("hurt", Next("ready"));
        Assert.Equal("fierce", Next("fierce"));
        Assert.Equal("fierce", Next("hurt"));
        Seconds(1);
        Assert.Equal("hurt", Next("hurt"));

        // Each call is one frame of .016 seconds, so the expressions above follow each other too
        // fast to be read. Fierce breaks into hurt, but hurt gets its turn only after a second.
        string Next(string wanted) => feelings.Show(wanted, .016f);
    }

    [Fact]
    public void A_face_has_eyes_at_every_moment_between_two_expressions()
    {
        var (face, expressions) = (new Face(Skeleton.Figure), Skeleton.Figure.Expressions);
        foreach (var from in expressions.Values)
            foreach (var (name, to) in expressions)
            {
                face.Show(from, 2, null, 0);
                // The steps are half as long as a usual frame and cover .072 seconds, to catch a
                // moment when the old eyes are gone and the new ones not yet there.
                for (var i = 0; i < 9; i++)
                {
                    face.Show(to, 2, null, .008f);
                    // Any one of these features counts as eyes, open, closed or narrowed; the
                    // message names the expression blended to.
                    Assert.True(Shows(face, "eyeL") || Shows(face, "shut") || Shows(face, "happy") || Shows(face, "tightL"), name);
                }
            }
    }

    [Theory]
    [InlineData(45)]
    [InlineData(-45)]
    public void The_far_eye_stays_within_the_outline_of_a_turned_head(float viewer)
    {
        var features = Skeleton.Figure.Features;
        var rows = new Vector4[features.Length * 3];
        var face = new Face(Skeleton.Figure);
        face.Show(Skeleton.Figure.Expressions["plain"], 2, null, 0);
        face.Place(Matrix.Identity, rows, viewer);

        // The first line is the far eye. With its corner left at 42° on the other side, it would
        // be 87° from a viewer at 45°, beyond the 78 allowed, so it has to slide round. The near
        // eye stays about where it was.
        Assert.InRange(MathF.Abs(OuterCorner(-MathF.Sign(viewer)) - viewer), 50, 78);
        Assert.InRange(MathF.Abs(OuterCorner(MathF.Sign(viewer))), 40, 50);

        float OuterCorner(int side)
        {
            var first = Array.FindIndex(features, feature => feature.Name == (side < 0 ? "eyeL" : "eyeR")) * 3;
            var corner = HeadSurface.Point(42 * side, -10, 0);
            // The first row gives x and the third z, so this is the angle round the head, 0 being
            // straight ahead.
            return MathF.Atan2(Moved(first), Moved(first + 2)) / Maths.ToRadians;

            // A row is one line of an affine matrix: the dot product turns and scales, and W
            // shifts.
            float Moved(int row) => Vector3.Dot(new(rows[row].X, rows[row].Y, rows[row].Z), corner) + rows[row].W;
        }
    }

    [Fact]
    public void A_moving_face_allocates_nothing()
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        var foe = new SceneObject("Foe").Place;
        foe.Position = new(3, 0, 2);
        var clip = AnimationClip.Find("attack")!;
        var time = 0f;
        // Figure, foe and clip are made beforehand so that only Act is measured. The time moves on
        // with each run, so different moments of the clip are covered.
        Assert.Equal(0, Allocations.Of(() =>
        {
            figure.Act(new(clip, time += .02f) { Watched = foe }, .02f);
        }));
    }

    [Fact]
    public void Clips_name_expressions_that_exist()
    {
        var clips = new Dictionary<string, AnimationClip>();
        ClipFiles.Read(File.ReadAllText(Path.Combine(BuiltContent.Folder, "clips/figure.txt")), clips);
        Assert.Equal("fierce", clips["attack"].ExpressionAt(.3f));
        Assert.Null(clips["attack"].ExpressionAt(.7f));
        // A clip may also use "-", which has no entry among the expressions. Any other name must
        // be a key, or the message tells which one is not.
        Assert.All(clips.Values.SelectMany(clip => clip.Expressions), expression =>
            Assert.True(expression.Name == "-" || Skeleton.Figure.Expressions.ContainsKey(expression.Name), expression.Name));
    }
}
