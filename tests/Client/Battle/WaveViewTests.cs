/*
 * Plays campaign and trial fights in game time and samples what the camera shows of the waiting
 * waves, the start of a fight and the fallen. The tests enter a stage, step the clock with Pass
 * and collect measurements until a time limit. They also demand a minimum number of samples, so
 * that a fight that never reached the phase in question cannot pass unnoticed. Silhouette supports
 * the first test by turning a posed figure into a set of screen squares, which can be compared
 * between figures.
 */
using Game;
using static Tests.Battle.CampaignFight;

namespace Tests.Battle;

/// <summary>What the player sees of the waves that wait for a marching team.</summary>
public class WaveViewTests
{
    /// <summary>Two stages of the campaign and a trial, upright and on television.</summary>
    public static MatrixTheoryData<int, bool> Stages => new([1005, 1052, 2023], [false, true]);

    [Theory]
    [MemberData(nameof(Stages))]
    public void Those_who_wait_hide_only_little_of_one_another(int stage, bool television)
    {
        const float near = 8, most = .06f;
        App.Television = television;
        using var fight = new CampaignFight();
        Enter(fight, stage);
        var hidden = new List<float>();
        // Forty seconds in steps of .25 give at most 160 samples; only those in which the wave is
        // within 8 units count.
        for (var end = Time.Now + 40; Time.Now < end; Pass(.25f))
            if (GameManager.ins && GameManager.ins.gameModeBase is MarchMode march && march.IsWithin(near))
            {
                var shapes = Likeness.All.ConvertAll(static shown => new Silhouette(shown.Object.Get<Figure>()!, Camera.Main!));
                // The list includes the shape itself, which HiddenBy leaves out by its strict
                // comparison of depth.
                hidden.AddRange(shapes.Select(shape => shape.HiddenBy(shapes)));
            }
        // Checked before the average, which would throw on an empty list.
        Assert.InRange(hidden.Count, 20, int.MaxValue);
        Assert.InRange(hidden.Average(), 0, most);
    }

    static void Enter(CampaignFight fight, int stage)
    {
        // Of the stage numbers in use only 2023 is a trial; 1005 and 1052 are entered with a team
        // of five and need the play board shown.
        if (stage > 2000)
        {
            fight.EnterTrial(stage);
            return;
        }
        fight.Enter(stage, heroes: 5, level: 90, skilled: true);
        GameUI.AdventurePlayBoard.Show();
    }

    [Theory]
    [MemberData(nameof(Stages))]
    public void When_the_fight_begins_a_wave_goes_to_its_places_from_where_it_was_seen_and_the_picture_cuts_nobody(int stage, bool television)
    {
        const float edge = .03f, farthest = .1f, meeting = .8f;
        App.Television = television;
        using var fight = new CampaignFight();
        Enter(fight, stage);
        // Infinity stands for "still marching", so met is a time only while a fight is on.
        var (looks, faults, met) = (0, new List<string>(), double.PositiveInfinity);
        var before = new Dictionary<Enemy, Vector2>();
        for (var end = Time.Now + 40; Time.Now < end; Pass(1 / 60f))
        {
            // Waves with a boss that has gestures are left out. Skipped frames still advance the
            // clock, but change neither met nor the remembered places.
            if (!GameManager.ins || GameManager.ins.gameModeBase is not MarchMode march || march.WaveEnemies.Exists(static enemy => enemy.Object.Get<BossGestures>()))
                continue;
            // The minimum keeps the first moment of the fight: at 12.00 it turns infinity into
            // 12.00, and at 12.02 it stays 12.00. The next march resets it, so each wave is timed
            // afresh.
            met = MarchMode.IsMarching ? double.PositiveInfinity : Math.Min(met, Time.Now);
            foreach (var enemy in march.WaveEnemies)
            {
                var likeness = Likeness.All.Find(shown => shown.Fighter == enemy.characterRenderer);
                // Follows the likeness while there is one and the fighter itself afterwards, so
                // the change from one to the other is measured as movement too.
                var at = (Vector2)Camera.Main!.WorldToViewport(likeness ? likeness!.Place.Position : enemy.characterRenderer.Standing);
                // The second condition shuts out the march, as infinity is never at or before the
                // present time.
                if (Time.Now < met + meeting && met <= Time.Now)
                {
                    looks++;
                    // Left, right and lower edge are tested; a figure may pass the upper one.
                    if (at.X is < edge or > 1 - edge || at.Y < edge)
                        faults.Add($"{enemy.Object.Name} is cut at {Time.Now:0.00}");
                    // The limit is a tenth of the picture within one frame of 1/60 second.
                    if (before.TryGetValue(enemy, out var then) && (at - then).Length > farthest)
                        faults.Add($"{enemy.Object.Name} leaps at {Time.Now:0.00}");
                }
                // Recorded during the march as well, so the first frame of the fight is compared
                // with the last place where the enemy was seen waiting.
                before[enemy] = at;
            }
        }
        Assert.InRange(looks, 200, int.MaxValue);
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Those_who_wait_have_no_rings_from_afar_but_rings_and_bars_at_the_first_blow(bool television)
    {
        App.Television = television;
        using var fight = new CampaignFight();
        fight.Enter(1052, heroes: 5, level: 90, skilled: true);
        GameUI.AdventurePlayBoard.Show();
        var (onTheWay, inFight) = (0, 0);
        for (var end = Time.Now + 20; Time.Now < end; Pass(.1f))
            foreach (var shown in Likeness.All)
                if (shown.Object.Get<Figure>()!.Active)
                {
                    // Rings are not judged while a marching team is within 6 units. Otherwise a
                    // missing foot mark counts as no ring, which is right on the march and wrong
                    // in the fight.
                    if (!MarchMode.IsMarching || !((MarchMode)GameManager.ins.gameModeBase).IsWithin(6))
                        Assert.Equal(!MarchMode.IsMarching, shown.Object.Get<FootMark>()?.Side is { });
                    Assert.Equal(!MarchMode.IsMarching, shown.Fighter.characterHealth.hud!.mHPProgress!.Object.Active);
                    (onTheWay, inFight) = MarchMode.IsMarching ? (onTheWay + 1, inFight) : (onTheWay, inFight + 1);
                }
        Assert.InRange(onTheWay, 20, int.MaxValue);
        Assert.InRange(inFight, 5, int.MaxValue);
    }

    [Fact]
    public void The_fallen_lie_on_the_ground_whatever_they_did_before()
    {
        const float landed = .52f, lying = .25f;
        using var fight = new CampaignFight();
        fight.Enter(1052, heroes: 5, level: 90, skilled: true);
        GameUI.AdventurePlayBoard.Show();
        var seen = 0;
        for (var end = Time.Now + 40; Time.Now < end; Pass(.05f))
            foreach (var fallen in DeathAnimation.All)
                if (!fallen.IsGiant && fallen.timer > landed && !fallen.Character!.characterHealth.HasFaded && fallen.Character.characterRenderer.MainRenderer is Figure figure)
                {
                    Assert.InRange(figure.NodeAt(0).Position.Y / figure.Look!.Height, lying, 1);
                    seen++;
                }
        Assert.InRange(seen, 5, int.MaxValue);
    }

    /// <summary>The squares of the picture that a figure covers without its weapons.</summary>
    sealed class Silhouette
    {
        /// <summary>
        /// Side of a square in pixels; a larger one makes the measurement faster but coarser.
        /// </summary>
        const float Square = 12;

        readonly HashSet<(int X, int Y)> squares = [];
        readonly float depth;

        public Silhouette(Figure figure, Camera camera)
        {
            var skeleton = Skeleton.Figure;
            var (head, right, left) = (skeleton.Find("head"), skeleton.Find("wpR"), skeleton.Find("wpL"));
            var mesh = figure.Look!.Mesh(Quality.Detail);
            var points = new Vector2[mesh.Vertices.Length];
            for (var i = 0; i < points.Length; i++)
            {
                var node = NodeOf(i);
                var (position, rotation) = figure.NodeAt(node);
                // Poses the vertex by its first node alone: its offset from the node's rest place
                // is turned with the node, added to the node's present place, scaled by the
                // figure's height and taken to the world.
                var seen = camera.WorldToViewport(figure.Place.ToWorld(position + rotation * (mesh.Vertices[i].Position - skeleton.Rests[node]) * figure.Look.Height));
                points[i] = new Vector2(seen.X * App.Width, seen.Y * App.Height) / Square;
            }
            depth = camera.WorldToViewport(figure.Standing).Z;
            // A triangle belongs to the node of its first corner; those of the two weapon nodes
            // are left out.
            for (var i = 0; i < mesh.Indices.Length; i += 3)
                if (NodeOf(mesh.Indices[i]) is var node && node != right && node != left)
                    Fill(points[mesh.Indices[i]], points[mesh.Indices[i + 1]], points[mesh.Indices[i + 2]]);

            // The features of the face come after the nodes.
            int NodeOf(int vertex) => (int)mesh.Vertices[vertex].FirstNode is var node && node < skeleton.Count ? node : head;
        }

        void Fill(Vector2 a, Vector2 b, Vector2 c)
        {
            var (right, top) = (Math.Max(a.X, Math.Max(b.X, c.X)), Math.Max(a.Y, Math.Max(b.Y, c.Y)));
            for (var x = (int)MathF.Floor(Math.Min(a.X, Math.Min(b.X, c.X))); x <= right; x++)
                for (var y = (int)MathF.Floor(Math.Min(a.Y, Math.Min(b.Y, c.Y))); y <= top; y++)
                {
                    var middle = new Vector2(x + .5f, y + .5f);
                    // Each value tells on which side of an edge the square's middle lies. For
                    // corners (0,0), (4,0), (0,4) the middle (.5,.5) gives 2, 12, 2 and is inside;
                    // (3.5,3.5) gives 14, -12, 14 and is outside. Accepting all negative as well
                    // makes the winding irrelevant.
                    var (u, v, w) = (Side(a, b, middle), Side(b, c, middle), Side(c, a, middle));
                    if (u >= 0 && v >= 0 && w >= 0 || u <= 0 && v <= 0 && w <= 0)
                        squares.Add((x, y));
                }

            static float Side(Vector2 from, Vector2 to, Vector2 point) => (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
        }

        /// <summary>The share of it that those before it cover.</summary>
        public float HiddenBy(IEnumerable<Silhouette> others)
        {
            var before = others.Where(other => other.depth < depth).ToList();
            // A square behind several figures counts once: 3 covered of 50 give .06. The maximum
            // turns a figure without squares into 0 instead of a division by zero.
            return (float)squares.Count(square => before.Exists(other => other.squares.Contains(square))) / Math.Max(1, squares.Count);
        }
    }
}
