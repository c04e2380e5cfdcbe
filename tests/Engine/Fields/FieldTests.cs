/*
 * Checks the scenery of the fields: nothing may stand on a court or road, hide the fighters from
 * the camera, or run into an onlooker. Most tests go through named plans, each with the mood of
 * the same name. Some look at the list of things in a FieldPlan, others at the finished vertices
 * of a FieldArea, since only these show how high and wide a thing really is. Ring 0 stands for a
 * single court, and ring 12 for courts joined by a road. The constructor sets the static content
 * folder that building needs, and Dispose empties it again.
 */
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
    [InlineData("arena"), InlineData("conquest"), InlineData("mine"), InlineData("maze"), InlineData("bell")]
    public void Nothing_hides_who_stands_beside_the_court_in_a_wide_picture(string plan)
    {
        const float knee = .5f, reachPerHeight = 1.33f, aside = 5.5f, farthest = -2, nearest = 1;
        // The same rule for a wider strip and a flatter reach: a point at height 1.5 and z 2
        // covers the ground back to .67 and fails, being nearer than 1.
        Assert.DoesNotContain(FieldArea.Build(plan, Mood.Find(plan)!, ring: 0, landmark: false)[0].Things.Vertices.ToArray(), vertex =>
            vertex.Position is var at && at.Y > knee && MathF.Abs(at.X) < aside && at.Z > farthest && at.Z - (at.Y - knee) * reachPerHeight < nearest);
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
        // The four areas of the ring are planned one by one, and only the first has the landmark.
        for (var number = 0; number < 4; number++)
            Assert.DoesNotContain(new FieldPlan(plan, number, 12, withLandmark: number == 0).Things, thing => Land.FromRoad(thing.At.X, thing.At.Z) < 1.4f);
    }

    [Theory]
    [InlineData("ferry"), InlineData("lanterns"), InlineData("maples"), InlineData("forge"), InlineData("lake"), InlineData("snow")]
    [InlineData("storm"), InlineData("longnight"), InlineData("trial"), InlineData("maze")]
    public void Nothing_hides_who_marches_from_one_court_to_the_next(string plan)
    {
        // The view looks down the road from behind. In the grass, legs may be covered. Most walk on the outer side, where the courts are joined.
        const float knee = .5f, reachPerHeight = 1.43f, toOuterSide = 2, toInnerSide = 1.5f;
        for (var area = 0; area < 4; area++)
            Assert.DoesNotContain(new FieldPlan(plan, area, 12, withLandmark: area == 0).Things, thing => ModelBuilder
                .Field(Mood.Find(plan)!.Line, [thing], .8f, []).Vertices.ToArray()
                .Any(vertex => Hides(-vertex.Position.X, vertex.Position.Y, vertex.Position.Z)));

        // The road runs at 45 degrees, and .7071 is the sine and cosine of that. The sum of x and
        // z is the offset to the side, their difference the way along the road. A point at x 0, z
        // 1 is .71 to the side and .71 short, so it hides somebody only from a height of about 1.
        static bool Hides(float x, float height, float z) => height > knee && (x + z) * .7071f is > -toOuterSide and < toInnerSide
            && (x - z) * .7071f + (height - knee) * reachPerHeight > 0;
    }

    [Theory]
    [MemberData(nameof(Plans))]
    public void No_onlooker_stands_within_another_thing_or_one_of_the_next_area(string plan)
    {
        const float grass = .3f, head = 1.1f, heart = .2f;
        foreach (var (ring, landmark) in new[] { (0, false), (12, false), (12, true) })
        {
            var areas = FieldArea.Build(plan, Mood.Find(plan)!, ring, landmark);
            // Vertices with the same root belong to one thing, and the yaw tells apart equal roots
            // of different areas. Turning by the yaw and adding the middle brings all areas into
            // one space, where things of neighbours can be compared.
            var things = areas.SelectMany(area => area.Things.Vertices.ToArray()
                .Select(vertex => (Thing: (area.Yaw, vertex.Root), IsOnlooker: vertex.FirstNode is >= Scenery.Onlookers and < Scenery.Rolling,
                    At: area.Middle + Quaternion.FromAngles(0, area.Yaw + 180, 0) * vertex.Position)))
                .GroupBy(corner => corner.Thing).ToList();
            foreach (var onlooker in things.Where(thing => thing.First().IsOnlooker))
            {
                var foot = onlooker.Min(corner => corner.At.Y);
                // The middle of the onlooker's bounds, laid on the ground so that the distance
                // below is measured flat.
                Vector3 middle = new((onlooker.Min(corner => corner.At.X) + onlooker.Max(corner => corner.At.X)) / 2, 0, (onlooker.Min(corner => corner.At.Z) + onlooker.Max(corner => corner.At.Z)) / 2);
                // Only corners from .3 to 1.1 above the foot count, so grass and what hangs
                // overhead may come close.
                var within = things.FindAll(thing => thing.Key != onlooker.Key && thing.Any(corner =>
                    corner.At.Y - foot is > grass and < head && (corner.At with { Y = 0 } - middle).Length < heart));
                Assert.True(within.Count == 0, $"{string.Join(", ", within.Select(thing => thing.Key))} in {onlooker.Key}");
            }
        }
    }

    [Fact]
    public void What_stands_beside_a_court_makes_room_where_teams_march_from_one_to_the_next()
    {
        Assert.Contains(new FieldPlan("trial", 0, 0, withLandmark: false).Things, thing => thing.Part == "lamp" && MathF.Abs(thing.At.X) < 5);
        // In a ring the lamps move out to at least 5.5, while a single court has one nearer than
        // 5.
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
        // The willow doesn't stand behind the court, so it must outlast the change.
        Assert.Contains("willow", last);
    }

    [Fact]
    public void A_field_keeps_its_mood_when_its_scene_is_copied()
    {
        var field = new SceneObject("land").Add<Field>();
        field.Mood = Mood.Find("arenanight");

        // The copy must refer to the very same mood, not to an equal one or none.
        Assert.Same(field.Mood, field.Object.Clone().Get<Field>()!.Mood);
    }
}
