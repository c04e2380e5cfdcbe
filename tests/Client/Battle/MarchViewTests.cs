using Game;
using static Tests.Battle.CampaignFight;

namespace Tests.Battle;

/// <summary>What the player sees while a team marches from fight to fight.</summary>
public class MarchViewTests
{
    /// <summary>Each place with a road, upright and on television.</summary>
    public static MatrixTheoryData<string, bool> Places => new(
        ["IsleFerry", "IsleLanterns", "IsleMaples", "IsleForge", "IsleLake", "IsleSnow", "IsleStorm", "IsleLongNight", "TrialGrove"], [false, true]);

    [Theory]
    [MemberData(nameof(Places))]
    public void Scenery_hides_no_hero_on_the_march(string place, bool television)
    {
        App.Television = television;
        using var fight = new CampaignFight();
        GameClient.Client.Campaign[1001]!.Data.SceneName = place;
        fight.Enter(1001, heroes: 5, level: 90, skilled: true);
        GameUI.AdventurePlayBoard.Show();
        var (looks, hidden) = (0, new List<string>());
        for (var end = Time.Now + 20; Time.Now < end; Pass(.2f))
        {
            if (!MarchMode.IsMarching)
                continue;
            var scenery = Scenes.FindAll<Scenery>().ConvertAll(static area => new Obstacles(area));
            foreach (var hero in Party.Heroes(alive: true))
            {
                looks++;
                var body = hero.characterRenderer;
                if (Obstacles.Points(body).Count(point => scenery.Exists(area => area.Stand(Camera.Main!.Place.Position, point))) > 1)
                    hidden.Add($"{hero.Object.Name} at {Time.Now:0.0}");
            }
        }
        Assert.InRange(looks, 100, int.MaxValue);
        Assert.Empty(hidden);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_marches_in_among_those_who_wait(bool television)
    {
        App.Television = television;
        using var fight = new CampaignFight();
        fight.Enter(1005, heroes: 5, level: 90, skilled: true);
        GameUI.AdventurePlayBoard.Show();
        var (looks, nearest) = (0, float.PositiveInfinity);
        for (var end = Time.Now + 30; Time.Now < end; Pass(.1f))
        {
            if (MarchMode.NextCourt is var court && !court)
                continue;
            var (heroes, foes) = (Party.Heroes(alive: true).ConvertAll(Ahead), Enemy.enemies.FindAll(enemy => enemy.AwaitsHeroes).ConvertAll(Ahead));
            if (heroes.Count == 0 || foes.Count == 0)
                continue;
            looks++;
            nearest = Math.Min(nearest, foes.Min() - heroes.Max());

            float Ahead(CharacterCom fighter) => Vector3.Dot(fighter.characterRenderer.Standing - court.Position, court.Forward);
        }
        Assert.InRange(looks, 20, int.MaxValue);
        Assert.InRange(nearest, 2, float.PositiveInfinity);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_picture_cuts_nobody_on_the_march_and_nobody_peers_out_from_behind_the_portraits(bool television)
    {
        App.Television = television;
        using var fight = new CampaignFight();
        GameClient.Client.Campaign[1052]!.Data.SceneName = "IsleSnow";
        fight.Enter(1052, heroes: 5, level: 90, skilled: true);
        GameUI.AdventurePlayBoard.Show();
        var (looks, faults) = (0, new List<string>());
        Pass(1);
        for (var end = Time.Now + 30; Time.Now < end; Pass(.1f))
        {
            var view = Camera.Main!;
            var portraits = Assert.Single(Scenes.FindAll<Field>()[0].Covered);
            foreach (var area in Scenes.FindAll<Scenery>())
                foreach (ref readonly var vertex in area.Things!.Vertices)
                    if (vertex.FirstNode is >= Scenery.Onlookers and < Scenery.Rolling && area.Depths[Scenery.ThingOf(vertex)] == 0
                        && view.WorldToViewport(area.Place.ToWorld(vertex.Position)) is { Z: > 0 } seen && portraits.Contains((Vector2)seen))
                        faults.Add($"somebody behind the portraits at {Time.Now:0.0}");
            if (!MarchMode.IsMarching)
                continue;
            looks++;
            faults.AddRange(Likeness.All.Where(shown => shown.Object.Get<Figure>()!.Active && view.Excess(shown.Place.Position, .45f) != 0)
                .Select(shown => $"{shown.Fighter.Object.Name}, who waits, at {Time.Now:0.0}"));
            faults.AddRange(Party.Heroes(alive: true).Where(hero => view.Excess(hero.characterRenderer.Standing, .45f) != 0).Select(hero => $"{hero.Object.Name} at {Time.Now:0.0}"));
        }
        Assert.InRange(looks, 40, int.MaxValue);
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData(1031)]
    [InlineData(2033)]
    public void In_a_wide_picture_portraits_hide_no_marching_hero_and_the_team_leaves_those_in_sight_who_wait(int stage)
    {
        const float touched = .1f, mostHidden = .04f;
        const int settingOff = 2; // In the moment in which the view begins to turn to the road, somebody may still touch them.
        App.Television = true;
        using var fight = new CampaignFight();
        if (stage > 2000)
            fight.EnterTrial(stage);
        else
        {
            GameClient.Client.Campaign[stage]!.Data.SceneName = "IsleForge";
            fight.Enter(stage, heroes: 5, level: 90, skilled: true);
            GameUI.AdventurePlayBoard.Show();
        }
        var (faults, hidden) = (new List<string>(), new List<float>());
        for (var end = Time.Now + 40; Time.Now < end; Pass(.05f))
        {
            if (!MarchMode.IsMarching || Scenes.FindAll<Field>() is not [var field, ..])
                continue;
            var view = Camera.Main!;
            var heroes = Party.Heroes(alive: true).ConvertAll(hero => Seen(view, hero.characterRenderer.Standing, hero.characterRenderer.Stature));
            faults.AddRange(heroes.Where(hero => field.Covered.Exists(portraits => Share(hero, portraits) > touched)).Select(hero => $"{hero} at {Time.Now:0.00}"));
            foreach (var shown in Likeness.All)
                if (shown.Object.Get<Figure>()!.Active)
                {
                    var drawn = shown.Place.Position - Vector3.Up * Land.Fallen(shown.Place.Position, view.Place.Position, Lighting.Crest);
                    var foe = Seen(view, drawn, shown.Fighter.Stature);
                    hidden.Add(heroes.Max(hero => Share(foe, hero)));
                }
        }
        Assert.True(faults.Count <= settingOff, string.Join(", ", faults));
        Assert.InRange(hidden.Count, 100, int.MaxValue);
        Assert.InRange(hidden.Average(), 0, mostHidden);

        static Rect Seen(Camera view, Vector3 at, float size)
        {
            const float height = 1.65f, halfWidth = .42f;
            var (low, high) = (view.WorldToViewport(at), view.WorldToViewport(at + Vector3.Up * (height * size)));
            var (left, right) = (view.WorldToViewport(at - view.Place.Right * (halfWidth * size)), view.WorldToViewport(at + view.Place.Right * (halfWidth * size)));
            return new(left.X, low.Y, right.X - left.X, high.Y - low.Y);
        }

        static float Share(Rect hidden, Rect by) => Math.Max(0, Math.Min(hidden.Right, by.Right) - Math.Max(hidden.X, by.X))
            * Math.Max(0, Math.Min(hidden.Y + hidden.Height, by.Y + by.Height) - Math.Max(hidden.Y, by.Y)) / (hidden.Width * hidden.Height);
    }

    /// <summary>The triangles of an area's things as they stand now.</summary>
    sealed class Obstacles
    {
        readonly Vector3[] corners;
        readonly ModelMesh things;

        public Obstacles(Scenery area)
        {
            things = area.Things!;
            corners = new Vector3[things.Vertices.Length];
            for (var i = 0; i < corners.Length; i++)
            {
                ref readonly var vertex = ref things.Vertices[i];
                corners[i] = area.Place.ToWorld(vertex.Position) - Vector3.Up * area.Depths[Scenery.ThingOf(vertex)];
            }
        }

        /// <summary>Points on the body from the hips to the head.</summary>
        public static IEnumerable<Vector3> Points(CharacterRenderer body) =>
            from height in (float[])[.5f, .9f, 1.3f]
            from aside in (float[])[-.3f, 0, .3f]
            select body.transform.Position + body.Aside + Vector3.Up * (height * body.Stature) + Camera.Main!.Place.Right * aside;

        public bool Stand(Vector3 eye, Vector3 point)
        {
            var way = point - eye;
            for (var i = 0; i < things.Indices.Length; i += 3)
            {
                var (a, b, c) = (corners[things.Indices[i]], corners[things.Indices[i + 1]], corners[things.Indices[i + 2]]);
                var (ab, ac, from) = (b - a, c - a, eye - a);
                var across = Vector3.Cross(way, ac);
                var scale = 1 / Vector3.Dot(ab, across);
                var (u, along) = (Vector3.Dot(from, across) * scale, Vector3.Cross(from, ab));
                var v = Vector3.Dot(way, along) * scale;
                if (u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(ac, along) * scale is > 0 and < 1)
                    return true;
            }
            return false;
        }
    }
}
