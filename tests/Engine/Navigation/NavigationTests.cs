/*
 * Checks path finding over walkable ground and the agents that walk it. Area and Agent build scene
 * objects, FindPath fills the shared path, and Corners turns that into text to compare. Tests of
 * movement give agents a destination, let Frames or Seconds run the game and then measure where
 * they are. Some of them lay no ground at all, and there the agents walk straight across the open
 * plane.
 */
namespace Tests.Stage;

public class NavigationTests : GameTest
{
    readonly WalkPath path = new();

    /// <summary>
    /// Takes the outline as x, z pairs, so the count of corners must be even; an odd one would read
    /// past the end of the array.
    /// </summary>
    static WalkArea Area(int number, params float[] corners)
    {
        var area = new SceneObject("Area").Add<WalkArea>();
        area.Number = number;
        for (var i = 0; i < corners.Length; i += 2)
            area.Points.Add(new(corners[i], corners[i + 1]));
        return area;
    }

    static PathAgent Agent(float x, float z, float radius = .5f)
    {
        var agent = new SceneObject("Agent").Add<PathAgent>();
        agent.Place.Position = new(x, 0, z);
        agent.Radius = radius;
        // Full speed is reached practically at once, so the distances expected below follow from
        // speed and time alone.
        agent.Acceleration = 1e6f;
        return agent;
    }

    static void IsAt(float x, float z, PathAgent agent) => Assert.InRange(Vector3.Distance(new(x, 0, z), agent.Place.Position), 0, .002f);

    /// <summary>
    /// Leaves out the height and rounds to two decimals, so that a whole path can be compared as
    /// one string.
    /// </summary>
    string Corners => string.Join(", ", path.Corners.Select(c => $"{c.X:0.##} {c.Z:0.##}"));

    [Fact]
    public void A_path_bends_only_where_the_ground_does()
    {
        // A court with a house in its middle, cut out by one slit, and a lane that touches half of its east side.
        Area(0, -5, -5, 5, -5, 5, 5, -5, 5, -5, -5, -2, -2, -2, 2, 2, 2, 2, -2, -2, -2);
        // Number 3 is the bit that the mask ~(1 << 3) takes away further down. The lane shares
        // only the edge from z 0 to 2 with the court, hence the bend at (5, 0) on the way in from
        // the south.
        Area(3, 5, 0, 9, 0, 9, 2, 5, 2);
        Assert.True(Navigation.FindPath(new(-4, 0, 1), new(4, 0, 1), path));
        Assert.Equal("-4 1, -2 2, 2 2, 4 1", Corners);
        Assert.True(Navigation.FindPath(new(4, 0, -4), new(8, 0, 1), path));
        Assert.Equal("4 -4, 5 0, 8 1", Corners);

        // Without the lane's area the way ends at the gate; the house can't be entered.
        Assert.False(Navigation.FindPath(new(4, 0, 1), new(8, 0, 1), path, areas: ~(1 << 3)));
        // A search that fails still leaves the way to the nearest place it could reach, here the
        // edge at x 5.
        Assert.Equal("4 1, 5 1", Corners);
        Assert.False(Navigation.FindPath(new(4, 0, 0), new(1, 0, 0), path));
        Assert.True(Navigation.Nearest(new(1, 0, 0), 2, out var found) && found == new Vector3(2, 0, 0));
        // The point lies 1 inside the house wall, so a reach of 2 finds the wall at x 2 and a
        // reach of .9 finds nothing.
        Assert.False(Navigation.Nearest(new(1, 0, 0), .9f, out _));
    }

    [Fact]
    public void The_straight_way_to_a_place_beside_a_road_leads_to_nobody_across_a_gap()
    {
        // Two arms, x 0 to 2 and x 8 to 10, joined only from z 8 on. From x 6 the far arm is
        // nearer, 2 against 4, so Nearest crosses the gap, while Approach stays on the leader's
        // arm and ends at x 2.
        Area(0, 0, 0, 2, 0, 2, 8, 8, 8, 8, 0, 10, 0, 10, 10, 0, 10);
        Vector3 leader = new(1, 0, 2), beside = new(6, 0, 2);
        Assert.True(Navigation.Nearest(beside, 3, out var across));
        Assert.Equal(8, across.X);
        Assert.Equal(2, Navigation.Approach(leader, beside).X, .001f);
    }

    [Fact]
    public void Links_lead_over_gaps_and_slopes_to_other_floors()
    {
        Area(0, 0, 0, 4, 0, 4, 4, 0, 4);
        var roof = Area(0, 0, 0, 4, 0, 4, 4, 0, 4);
        roof.Place.Position = new(0, 3, 0);
        var far = Area(0, 10, 0, 14, 0, 14, 4, 10, 4);
        var ladder = new SceneObject("Link").Add<WalkLink>();
        ladder.Place.Position = new(4, 0, 2);
        // To counts from the link's own place: 4 + 6 puts its far end at x 10, on the edge of the
        // other area.
        ladder.To = new(6, 0, 0);
        Assert.True(Navigation.FindPath(new(1, 0, 1), new(13, 0, 3), path));
        Assert.Equal("1 1, 4 2, 10 2, 13 3", Corners);
        Assert.False(Navigation.FindPath(new(1, 0, 1), new(13, 0, 3), path, links: false));
        // The roof lies straight above the start, but no link joins the floors, so height keeps
        // them apart.
        Assert.False(Navigation.FindPath(new(1, 0, 1), new(1, 3, 1), path));

        var agent = Agent(1, 1);
        agent.Destination = new(13, 0, 3);
        Seconds(5);
        IsAt(13, 3, agent);

        // Ground that is closed meanwhile ends the way at the gap.
        agent.Place.Position = new(1, 0, 1);
        agent.Destination = new(13, 0, 3);
        // Ten frames at 3.5 a second are about .6 of the way, so the agent is still on the near
        // side when the far ground closes.
        Frames(10);
        far.Active = false;
        Seconds(2);
        Assert.Equal(4, agent.Place.Position.X, .01f);
    }

    [Fact]
    public void An_agent_stops_and_goes_as_it_is_told()
    {
        var agent = Agent(0, 0);
        agent.Stop();
        agent.Destination = new(0, 0, 10);
        // A destination set while stopped is planned but not walked: the distance is known and
        // stays at 10 until Resume.
        Assert.Equal(10, agent.RemainingDistance);
        Seconds(1);
        Assert.Equal(10, agent.RemainingDistance);
        agent.Resume();
        Seconds(1);
        // One second at the default speed of 3.5 leaves 6.5.
        Assert.Equal(6.5f, agent.RemainingDistance, .1f);

        agent.Stop();
        Seconds(1);
        Assert.True(agent.HasPath);
        Assert.Equal(6.5f, agent.RemainingDistance, .1f);

        // Giving the agent a path starts it immediately.
        Navigation.FindPath(agent.Place.Position, Vector3.Zero, path);
        Assert.True(agent.Follow(path));
        agent.StoppingDistance = 1;
        Seconds(3);
        // The path ends at the origin, and the agent halts StoppingDistance short of it, at z 1.
        Assert.Equal(1, agent.Place.Position.Z, .02f);

        agent.Destination = new(0, 0, 20);
        agent.Active = false;
        Seconds(1);
        agent.Place.Position = new(5, 0, 1);
        agent.Active = true;
        Seconds(1);
        // The destination outlasts being switched off, and the way goes on from the new place:
        // roughly 3.4 of z in one second, from 1 to 4.4.
        Assert.InRange(agent.Place.Position.Z, 4, 5);
        agent.ForgetPath();
        Assert.Equal(0, agent.RemainingDistance);
        Assert.False(agent.HasPath);
    }

    [Fact]
    public void An_agent_turns_at_its_speed_brakes_and_never_leaves_the_ground()
    {
        Area(0, -2, -2, 2, -2, 2, 20, -2, 20);
        var agent = Agent(0, 0);
        (agent.TurnSpeed, agent.Acceleration) = (90, 8);
        agent.Place.Angles = new(0, 90, 0);
        agent.Destination = new(0, 0, 10);
        Seconds(.5f);
        // Half a second at 90 degrees a second turns it from 90 to 45.
        Assert.Equal(45, agent.Place.Angles.Y, 2f);
        Seconds(2.5f);
        // Close to the goal it must be slower than its top speed of 3.5 but not yet standing.
        Assert.InRange(agent.Velocity.Length, .1f, 3.4f);
        Seconds(1);
        IsAt(0, 10, agent);

        agent.Shift(new(30, 0, 3));
        // Shift is held at the edge of the ground, x 2, however far it is told to go.
        Assert.Equal(2, agent.Place.Position.X, .001f);
        agent.Destination = new(0, 0, 180);
        // The destination lies far beyond the ground, so the distance counts only up to the edge
        // at z 20.
        Assert.Equal(20 - agent.Place.Position.Z, agent.RemainingDistance, .5f);
    }

    [Theory]
    [InlineData(.5f, 1f)]
    [InlineData(0, 0)]
    public void Agents_that_meet_pass_each_other(float radius, float apart)
    {
        PathAgent a = Agent(-4, 0, radius), b = Agent(4, 0, radius);
        a.Destination = new(4, 0, 0);
        b.Destination = new(-4, 0, 0);
        var nearest = float.PositiveInfinity;
        for (var i = 0; i < 240; i++)
        {
            Frames();
            nearest = Math.Min(nearest, Vector3.Distance(a.Place.Position, b.Place.Position));
        }
        // Two radii of .5 make 1 the distance to keep, with a little give; agents without a radius
        // may walk through each other.
        Assert.InRange(nearest, apart * .9f, apart + .1f);
        IsAt(4, 0, a);
        IsAt(-4, 0, b);
    }

    [Theory]
    [InlineData(1, 0, 1)]
    [InlineData(0, 1, 1.3f)]
    public void Those_behind_one_another_keep_farther_apart(float x, float z, float apart)
    {
        // Stretches the distance kept along z by .3: the pair side by side in x parts to 1, the
        // pair in z to 1.3.
        Navigation.Sight = new(0, .3f);
        PathAgent a = Agent(-.2f * x, -.2f * z), b = Agent(.2f * x, .2f * z);
        Seconds(1);
        Assert.Equal(apart, Vector3.Distance(a.Place.Position, b.Place.Position), .01f);
    }

    [Fact]
    public void Who_runs_at_somebody_comes_up_to_him_and_pushes_nobody_away()
    {
        PathAgent target = Agent(0, 0), runner = Agent(-5, .3f), second = Agent(-7, .3f);
        runner.Destination = second.Destination = target.Place.Position;
        Seconds(4);
        IsAt(0, 0, target);
        Assert.All([runner, second], agent => Assert.Equal(1, agent.Place.Position.Length, .1f));
        // The goal is taken by the target, so touching it, at .5 + .5, counts as having arrived
        // and nothing remains to walk.
        Assert.Equal((0, 0), (runner.RemainingDistance, second.RemainingDistance));
        // Both stand 1 from the target, so they can be 2 apart at most, and about 1 at least if
        // they don't overlap.
        Assert.InRange(Vector3.Distance(runner.Place.Position, second.Place.Position), .95f, 2);
    }

    [Fact]
    public void Who_is_shut_in_pushes_his_way_out()
    {
        var walker = Agent(0, 0, .8f);
        // Neighbours on this ring are about 1.07 apart, which leaves a gap of .07 for a walker 1.6
        // wide. He can only get out by moving them.
        for (var i = 0; i < 8; i++)
            Agent(1.4f * MathF.Cos(i * MathF.PI / 4), 1.4f * MathF.Sin(i * MathF.PI / 4));
        Frames(2);
        walker.Destination = new(9, 0);
        Seconds(8);
        IsAt(9, 0, walker);
    }

    [Fact]
    public void A_crowd_finds_its_way_round_those_who_stand_the_same_way_each_time()
    {
        var first = Crowd();
        // Clears the first crowd and its ground, so that the second run begins from the same
        // state.
        GameLoop.Reset();
        Assert.Equal(first, Crowd());

        static string Crowd()
        {
            Area(0, -8, -8, 8, -8, 8, 8, -8, 8);
            // Five standing agents .9 apart, closer than two radii of .5, form a wall without gaps
            // in the walkers' way.
            for (var i = -2; i <= 2; i++)
                Agent(0, i * .9f).Speed = 3;
            var walkers = new List<PathAgent>();
            for (var i = 0; i < 6; i++)
            {
                walkers.Add(Agent(-6, i * 1.1f - 3));
                walkers[i].Destination = new(6, 0, i * 1.1f - 3);
            }
            // The straight way of 12 takes under 4 seconds; the rest is for going round.
            Seconds(9);
            Assert.All(walkers, agent => Assert.Equal(6, agent.Place.Position.X, .1f));
            return string.Join(' ', walkers.Select(agent => agent.Place.Position));
        }
    }
}
