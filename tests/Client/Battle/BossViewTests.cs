/*
 * Checks what the camera shows of a boss fight as opposed to where the fighters stand in the
 * simulation. A character is drawn at its transform's position plus the renderer's Aside, and
 * faces its transform's angle plus Turn, so the tests add these up before they judge. Each one
 * sets up the view with Watch, adds Crowd, Formation or boss components as needed, and runs frames
 * until the picture has settled or enough samples are taken.
 */
using Game;

namespace Tests.Battle;

public class BossViewTests : BattleTest
{
    [Fact]
    public void A_giant_leaps_no_higher_than_the_controls_over_the_fight()
    {
        var view = Watch(37);
        GameManager.ins.IsShow = true;
        var giant = Champion(CharacterUnion.Union_4, new(0, 0, 1));
        // Without AI he stays where he is, so his head rises and sinks only by the roar.
        giant.characterAi.Active = false;
        giant.characterRenderer.BodyScale!.LocalScale *= 2;
        var gestures = giant.Object.Add<BossGestures>();
        Frames(2);
        // The start values are the wrong way round on purpose: the first sample replaces both.
        var (least, most) = (1f, 0f);
        gestures.Roar();
        for (var i = 0; i < 60; i++)
        {
            Frames();
            var head = Camera.Main!.WorldToViewport(giant.hud!.target.Position).Y;
            (least, most) = (Math.Min(least, head), Math.Max(most, head));
        }
        // The first half proves that he leapt at all; without it a gesture that does nothing would
        // pass.
        Assert.True(most > least + .01f && most < HUDSpace.Ceiling + .03f, $"{least} {most}");
    }

    [Fact]
    public void A_great_demon_keeps_his_face_to_the_viewer_when_he_turns_to_another_victim()
    {
        var view = Watch(37);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        var giant = Champion(CharacterUnion.Union_4, default);
        giant.characterAi.Active = giant.characterAttack.Active = false;
        giant.Object.Add<BossGestures>();
        // From the origin these two lie about 56 degrees to either side of the Z axis, so changing
        // victims turns his transform by some 113 degrees.
        CharacterHealth[] victims = [Champion(CharacterUnion.Union_2, new(-3, 0, 2)), Champion(CharacterUnion.Union_2, new(3, 0, 2), 1)];
        foreach (var victim in victims)
        {
            victim.characterAi.Active = victim.characterAttack.Active = false;
            giant.characterAttack.attackTarget = victim;
            giant.transform.LookAt(victim.transform.Position);
            for (var i = 0; i < 20; i++)
            {
                Frames();
                // The view's angle plus 180 is the direction from him to the viewer; zero means
                // that he looks straight into the camera.
                var away = Maths.AngleBetween(view.Angles.Y + 180, giant.transform.Angles.Y + giant.characterRenderer.Turn);
                // Checked from the first frame after the turn, so he may not even briefly show his
                // side on the way.
                Assert.InRange(MathF.Abs(away), 0, 40);
            }
        }
    }

    [Fact]
    public void Each_hero_before_a_boss_is_shown_at_a_place_of_his_own()
    {
        var view = Watch(37);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>().Arc = new(2.2f, 4.2f);
        GameManager.ins.IsShow = true;
        var boss = Champion(CharacterUnion.Union_4, default);
        // All five start almost in one column, X 2 or 2.1 and Z -2.5 to -3.7, so the gaps demanded
        // below can only come from the way they are shown.
        var team = Enumerable.Range(0, 5).Select(i => Champion(CharacterUnion.Union_2, new(2 + i % 2 * .1f, 0, -2.5f - i * .3f), i)).ToList();
        foreach (var fighter in team.Append(boss))
        {
            fighter.characterAi.Active = false;
            // A radius of zero keeps the agents from making room for each other, which would
            // spread the heroes without Formation.
            fighter.characterControl.agent.Radius = 0;
        }
        boss.Object.Add<Boss>();
        List<float> places = [];
        // Of 20 samples at .25 seconds, the first 8 (two seconds) are left for settling; the other
        // 12 make the average.
        const int first = 8, last = 20;
        var shown = new Vector3[team.Count]; // On average, because the boss throws them about.
        for (var i = 0; i < last; i++, boss.HP = boss.HPMax)
        {
            Seconds(.25f);
            places.Add(boss.characterRenderer.Aside.X);
            // The sum is divided as it grows, so shown holds the finished mean after the last
            // step. The boss's own place is recorded from the start, without a settling time.
            for (var hero = 0; hero < shown.Length && i >= first; hero++)
                shown[hero] += (team[hero].transform.Position + team[hero].characterRenderer.Aside) / (last - first);
        }
        Assert.True(places.Max() - places.Min() < .4f, string.Join(" ", places)); // He keeps his, too.
        // With j below i each of the ten pairs is measured once and nobody against himself.
        var apart = from i in Enumerable.Range(0, 5) from j in Enumerable.Range(0, i) select Vector3.Distance(shown[i], shown[j]);
        Assert.True(apart.Min() > 1.6f, string.Join(" ", shown));
        Assert.InRange(shown.Max(static at => at.X) - shown.Min(static at => at.X), 4, 7.5f);
    }

    [Fact]
    public void A_wide_picture_shows_all_heroes_on_one_side_of_a_boss_and_next_to_him_who_strikes_from_near()
    {
        App.Television = true;
        var view = Watch(24);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>().Arc = new(3, 3);
        GameManager.ins.IsShow = true;
        var boss = Champion(CharacterUnion.Union_4, default);
        boss.Object.Add<Boss>();
        var team = Enumerable.Range(0, 5).Select(i => Champion(CharacterUnion.Union_2, new(i - 2, 0, -2.5f), i)).ToList();
        // Heroes 0, 2 and 4 strike from near, 1 and 3 from afar; the mixed order makes sure that
        // the row isn't right by the order of their creation.
        for (var i = 0; i < team.Count; i++)
            team[i].characterAttack.attackRadius = i % 2 == 0 ? 1.5f : 5;
        foreach (var fighter in team.Append(boss))
            fighter.characterAi.Active = false;
        // The right side is assigned first, so HPMax is raised before HP is filled. So much life
        // keeps him above half during the three seconds.
        boss.HP = boss.HPMax = 100000;
        Seconds(3);
        // Distance from the shown boss along the picture's right; negative is left of him.
        float Aside(CharacterHealth hero) => Vector3.Dot(hero.transform.Position + hero.characterRenderer.Aside - boss.transform.Position - boss.characterRenderer.Aside, view.Right);
        var row = team.OrderBy(Aside).ToList();
        // The last in the row is the rightmost, so if he is more than 1 to the left, all are.
        Assert.True(Aside(row[^1]) < -1, string.Join(" ", row.Select(Aside)));
        // Dividing X by depth gives the column on the screen, so heroes at different depths can be
        // compared as the viewer sees them.
        var columns = row.Select(hero => view.DirectionToLocal(hero.transform.Position + hero.characterRenderer.Aside - view.Position)).Select(static seen => seen.X / seen.Z).ToList();
        Assert.All(columns.Zip(columns.Skip(1)), static pair => Assert.True(pair.Second - pair.First > .05f, $"{pair}")); // Each is seen whole.
        // From left to right the two far strikers come first, and the three near ones stand next
        // to the boss.
        Assert.Equal([5, 5, 1.5f, 1.5f, 1.5f], row.Select(static hero => hero.characterAttack.attackRadius));
    }

    [Fact]
    public void Nobody_stays_where_a_great_demon_has_pushed_him_past_another()
    {
        var view = Watch(35);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        CharacterHealth front = Champion(CharacterUnion.Union_2, new(-1.3f, 0, -1.5f)), behind = Champion(CharacterUnion.Union_2, new(-1.2f, 0, -.1f), 1);
        CharacterHealth demon = Champion(CharacterUnion.Union_4, default);
        demon.characterRenderer.BodyScale!.LocalScale *= 1.6f;
        foreach (var fighter in (ReadOnlySpan<CharacterHealth>)[front, behind, demon])
        {
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
            fighter.characterControl.agent.Radius = 0;
        }
        (front.characterRenderer.Aside, behind.characterRenderer.Aside) = (new(0, 0, -.4f), new(0, 0, -1.4f));
        Seconds(3);
        Assert.InRange(behind.characterRenderer.Aside.Length, 0, 1.2f);
    }
}
