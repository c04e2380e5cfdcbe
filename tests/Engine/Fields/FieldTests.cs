using GameClient;

namespace Tests.Models;

public sealed class FieldTests : GameTest
{
    public FieldTests() => App.ContentFolder = BuiltContent.Folder;

    public override void Dispose()
    {
        base.Dispose();
        App.ContentFolder = "";
    }

    public static TheoryData<string> Plans =>
    [
        "ferry", "lanterns", "maples", "forge", "lake", "snow", "storm", "longnight",
        "arena", "glory", "conquest", "mine", "trial", "maze", "bell", "court",
    ];

    static FieldArea[] Areas(string plan, bool landmark = false) => FieldArea.Build(plan, Mood.Find(plan)!, ring: 12, landmark);

    [Theory]
    [MemberData(nameof(Plans))]
    public void Nothing_stands_on_the_court_or_hides_a_fighter(string plan)
    {
        // The camera looks down at 35 degrees, so a point covers the ground behind it. Ankles may be covered.
        const float ankle = .35f, reachPerHeight = 1.43f;
        foreach (var area in Areas(plan).Concat(Areas(plan, landmark: true)))
        {
            var inTheWay = area.Things.Vertices.ToArray().Select(vertex => vertex.Position)
                .Where(at => at.Y > ankle && MathF.Abs(at.X) < 3.5f && at.Z > -3.3f && at.Z - (at.Y - ankle) * reachPerHeight < 4.2f)
                .Select(at => $"{area.Yaw}°: {-at.X:0.0},{at.Y:0.0},{at.Z:0.0}");
            Assert.Empty(inTheWay);
        }
    }

    [Theory]
    [InlineData(0, 3, 3, 0)]
    [InlineData(0, -5, 0, 1.5f)]
    [InlineData(0, 0, 5.3f, 2)]
    [InlineData(12, 3, -15, 0)]
    [InlineData(12, -17.5f, 1, 2)]
    [InlineData(12, 14, 6.2f, 2)]
    public void Tells_how_far_a_point_lies_outside_the_nearest_court(float ring, float x, float z, float distance) =>
        Assert.Equal(distance, Land.FromCourt(new(x, .3f, z), ring), .001f);

    [Theory]
    [MemberData(nameof(Plans))]
    public void Nothing_stands_on_the_road_of_a_ring(string plan)
    {
        for (var number = 0; number < 4; number++)
            Assert.DoesNotContain(new FieldPlan(plan, number, 12, withLandmark: number == 0).Things, thing => Land.FromRoad(thing.At.X, thing.At.Z) < 1.4f);
    }

    [Fact]
    public void What_stands_beside_a_court_makes_room_where_teams_march_from_one_to_the_next()
    {
        Assert.Contains(new FieldPlan("trial", 0, 0, withLandmark: false).Things, thing => thing.Part == "lamp" && MathF.Abs(thing.At.X) < 5);
        Assert.All(new FieldPlan("trial", 0, 12, withLandmark: false).Things.Where(thing => thing.Part == "lamp"), lamp => Assert.InRange(MathF.Abs(lamp.At.X), 5.5f, 7));
    }

    [Fact]
    public void A_landmark_replaces_only_what_stands_behind_the_court()
    {
        var usual = new FieldPlan("ferry", 0, 12, withLandmark: false).Things.ConvertAll(thing => thing.Part);
        var last = new FieldPlan("ferry", 0, 12, withLandmark: true).Things.ConvertAll(thing => thing.Part);

        Assert.Contains("ferry", usual);
        Assert.DoesNotContain("tideturtle", usual);
        Assert.DoesNotContain("ferry", last);
        Assert.Contains("tideturtle", last);
        Assert.Contains("willow", last);
    }

    [Fact]
    public void What_comes_between_the_viewer_and_a_figure_sinks_until_nobody_is_behind_it()
    {
        var things = FieldThing.Read(DataLine.Parse("fir at=0,0,-2/0,0,2/3,0,2"));
        var scenery = new SceneObject("things").Add<Scenery>();
        scenery.Place.Angles = new(0, 180, 0);
        scenery.Things = ModelBuilder.Field(Mood.Find("snow")!.Line, things, .8f, []);
        var figure = new SceneObject("figure").Add<Figure>();
        var view = Matrix.Of(new(0, 10, -14), Quaternion.FromAngles(35, 0, 0), Vector3.One).Inverse;

        Assert.Equal([0, 1, 0], AfterASecond());
        figure.Place.Position = new(3, 0, 0);
        Assert.Equal([0, 1, 1], AfterASecond());
        figure.Place.Position = new(0, 0, -3);
        Assert.Equal([0, 0, 0], AfterASecond());

        IEnumerable<float> AfterASecond()
        {
            for (var frame = 0; frame < 60; frame++)
            {
                Frames();
                scenery.GiveWay(view, [Silhouette.Of(figure, view)]);
            }
            return scenery.Sunk;
        }
    }

    [Fact]
    public void A_field_keeps_its_mood_when_its_scene_is_copied()
    {
        var field = new SceneObject("land").Add<Field>();
        field.Mood = Mood.Find("arenanight");

        Assert.Same(field.Mood, field.Object.Clone().Get<Field>()!.Mood);
    }
}
