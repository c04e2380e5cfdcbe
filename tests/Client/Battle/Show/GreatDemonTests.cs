/*
 * Puts five heroes before one great demon and checks how the show presents him: his entrance, his
 * rage, his skills, the blows he takes and his end. The constructor builds the court and the
 * fighters anew for each test and switches off their own fighting. Tests then raise GameEvent
 * calls or cause damage and read FightShow.Ins.Now or the places where fighters are seen. Tests of
 * later moments first let several seconds pass, so that the entrance is over.
 */
using Game;
using GameClient;

namespace Tests.Battle;

public sealed class GreatDemonTests : ClientTest
{
    readonly List<CharacterHealth> heroes = [];
    readonly CharacterHealth demon;

    public GreatDemonTests()
    {
        GameClient.Client.Game.Mode = GameMode.Campaign;
        Resources.Load<SceneObject>("scenes/mihunta")!.Clone();
        GameManager.ins.gameModeBase = new() { gameManager = GameManager.ins };
        GameManager.ins.IsShow = true;
        Frames();
        // The heroes stand in a row at x from -2 to 2 and z -1, facing the demon at z 1.
        for (var i = 0; i < 5; i++)
            heroes.Add(BattleTest.Champion(CharacterUnion.Union_2, new(i - 2, 0, -1), i));
        demon = BattleTest.Champion(CharacterUnion.Union_4, new(0, 0, 1));
        demon.Object.Add<Boss>();
        // With both parts off nobody strikes by himself, so each blow in a test is one that the
        // test has caused.
        foreach (var fighter in heroes.Append(demon))
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
    }

    static bool IsSeen(CharacterHealth fighter) => !fighter.characterRenderer.IsUnseen;

    [Fact]
    public void He_is_first_seen_alone_hurls_all_off_when_he_rages_and_is_gone_when_he_has_fallen()
    {
        Seconds(.8f);
        Assert.True(IsSeen(demon) && !heroes.Exists(IsSeen));
        // Waits for the first hero to appear, but at most 120 frames. The camera's place is taken
        // at that moment and compared with its place a second later.
        for (var i = 0; i < 120 && !heroes.Exists(IsSeen); i++)
            Frames();
        var first = Camera.Main!.Place.Position;
        Seconds(1);
        Assert.True(IsSeen(demon) && heroes.TrueForAll(IsSeen));
        Assert.InRange(Vector3.Distance(first, Camera.Main.Place.Position), 0, 1.5f); // Nobody has stood before it on a way back.

        var stands = heroes.ConvertAll(static hero => hero.characterRenderer.Standing);
        var farthest = new float[heroes.Count];
        // Half of his life is enough to make him rage.
        demon.HP = demon.HPMax * .5f;
        for (var i = 0; i < 50; i++)
        {
            Seconds(.05f);
            for (var hero = 0; hero < heroes.Count; hero++)
            {
                // Keeps the greatest distance of each hero over 2.5 seconds, since somebody who
                // has already come back would look unmoved at the end.
                farthest[hero] = Math.Max(farthest[hero], Vector3.Distance(stands[hero], heroes[hero].characterRenderer.Standing));
                var face = SeenFighter.Of(heroes[hero].c, Camera.Main!)!.Value.Face;
                // The whole face must lie within the width, not just its middle. With a width of
                // 1000 and a face of 100 the middle may be 450 from the centre, which puts the
                // edge at 500.
                Assert.InRange(MathF.Abs(face.Center.X), 0, (App.Width - face.Width) / 2);
            }
        }
        Assert.True(farthest.Min() > .5f, string.Join(" ", farthest));

        GameEvent.Ins.OnEnd(true);
        demon.Suicide();
        Seconds(4);
        Assert.True(!IsSeen(demon) && heroes.TrueForAll(IsSeen));
    }

    [Theory]
    [InlineData("skill/902104", true)]
    [InlineData("skill/902204", false)]
    public void He_hurls_off_nobody_with_a_skill_that_helps_himself(string skill, bool hurls)
    {
        Seconds(4);
        var slot = demon.characterSkill.skillSlots[0];
        slot.skillObject = Resources.Load<SkillBase>(skill);
        GameEvent.Ins.OnSkillPrepare(demon, new(), slot);
        // The slot is compared too, which shows that the beat belongs to this skill and not to an
        // earlier blow.
        Assert.Equal((slot, hurls), (FightShow.Ins.Now!.Skill, FightShow.Ins.Now.HurlsAll));
        Seconds(2);
        Assert.NotEqual(slot, FightShow.Ins.Now?.Skill);
    }

    [Fact]
    public void His_great_blow_lands_although_one_of_those_whom_it_strikes_has_been_taken_away()
    {
        Seconds(4);
        var slot = demon.characterSkill.skillSlots[0];
        slot.skillObject = Resources.Load<SkillBase>("skill/902104");
        GameEvent.Ins.OnSkillPrepare(demon, new(), slot);
        var beat = FightShow.Ins.Now!;
        // Every hero is wounded before the blow is seen to land, so the beat has gathered all of
        // them when one disappears.
        foreach (var hero in heroes)
            hero.CauseDamage(1, false, demon, true, null, true);
        // The one taken away must not be the beat's main target. Of five wounds, four are left
        // when the blow lands.
        heroes.Find(hero => hero.c != beat.Target.Body.c)!.Object.Destroy();
        Seconds(2);
        Assert.Equal((BeatKind.Wrath, true, heroes.Count - 1), (beat.Kind, beat.HasLanded, beat.Wounds.Count));
    }

    [Fact]
    public void A_blow_throws_him_away_from_its_striker()
    {
        Seconds(4);
        var (striker, stands, farthest) = (heroes[0].characterRenderer.Standing, demon.characterRenderer.Standing, 0f);
        demon.CauseDamage(1, false, heroes[0], true, null, true);
        for (var i = 0; i < 60; i++)
        {
            Frames();
            // Measures only the way along the line from the striker through the demon, so a step
            // sideways counts nothing and one towards the striker is negative. The maximum is kept
            // because he returns.
            farthest = Math.Max(farthest, Vector3.Dot(demon.characterRenderer.Standing - stands, (stands - striker).Normalized));
        }
        Assert.InRange(farthest, .05f, 1);
    }

    [Fact]
    public void Where_he_leaves_no_ground_before_him_one_strikes_him_after_another_from_his_mark()
    {
        Seconds(4);
        // Without a meeting place the heroes have to strike from their own marks.
        FightShow.Ins.Present.OurMeeting = null;
        List<(Beat Blow, double At)> seen = [];
        FightShow.Ins.Director.Landed += blow => seen.Add((blow, Time.Now));
        // All swings and then all wounds come in the same instant. It is the show that must spread
        // them out in time.
        foreach (var hero in heroes)
            GameEvent.Ins.OnSwing(hero, demon, hero.characterState.animator.ClipIn("attack0")!, .3f);
        foreach (var hero in heroes)
            demon.CauseDamage(1, false, hero, true, null, true);
        Seconds(1.2f);
        Assert.InRange(seen.Count, 2, heroes.Count);
        Assert.Equal(seen.Count, seen.DistinctBy(static one => one.Blow.Striker).Count());
        // Pairs each blow with the next one. Blows at 0, .3 and .7 would give gaps of .3 and .4,
        // both within the limits.
        Assert.All(seen.Zip(seen.Skip(1)), static two => Assert.InRange(two.Second.At - two.First.At, .2, .5));
        Seconds(1);
        // Home is given in the coordinates of the present place, so the seen position is converted
        // before the two are compared.
        Assert.All(seen, static one => Assert.InRange(Vector3.Distance(one.Blow.Striker.Home, FightShow.Ins.Present.Place.ToLocal(one.Blow.Striker.Body.Standing)), 0, .4f));

        seen.Clear();
        GameEvent.Ins.OnSwing(heroes[0], demon, heroes[0].characterState.animator.ClipIn("attack0")!, .3f);
        demon.CauseDamage(1, false, heroes[0], true, null, true);
        // The end follows the wound at once, before the blow could be seen, so the victory is all
        // that may still land.
        GameEvent.Ins.OnEnd(true);
        Seconds(1);
        Assert.Equal([BeatKind.Victory], seen.Select(static one => one.Blow.Kind)); // Nobody strikes on when the time is up.
    }

    [Fact]
    public void Who_stands_before_him_leaves_no_garbage()
    {
        Seconds(4);
        // The entrance stays outside the measurement. Only frames in which the fighters merely
        // stand are counted.
        Assert.Equal(0, Allocations.Of(() => Frames(20)));
    }

    [Fact]
    public void He_reels_from_one_blow_to_the_next_without_a_jump()
    {
        Seconds(3);
        var (last, widest, reeled) = (demon.characterRenderer.Standing, 0f, 0f);
        var stands = last;
        for (var frame = 0; frame < 300; frame++)
        {
            // Six blows fall, at frames 0, 50 and so on to 250, from heroes 0 to 4 and then 0
            // again. At one hundredth of his life each they keep him far from the half at which he
            // rages.
            if (frame % 50 == 0)
                demon.CauseDamage(demon.HPMax * .01f, false, heroes[frame / 50 % heroes.Count], true, null, true);
            Frames();
            // The step from the last frame shows a jump, and the distance from his first place
            // shows that he reels at all. Without the second a demon who never moves would pass.
            var now = demon.characterRenderer.Standing;
            (widest, reeled) = (Math.Max(widest, Vector3.Distance(now, last)), Math.Max(reeled, Vector3.Distance(now, stands)));
            last = now;
        }
        Assert.True(widest < .06f && reeled > .1f, $"He is thrown by {reeled}, and by {widest} in one frame");
    }
}
