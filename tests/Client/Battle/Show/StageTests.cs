/*
 * Watches how a fight is staged: where fighters are seen, which beat is on show, and whether heads
 * and faces stay in the picture. Meet puts one hero before two foes who do nothing by themselves,
 * and Cast announces a great skill for him. The tests then cause wounds or raise events and step
 * on frame by frame. They read FightShow.Ins.Now for the beat, which may be null, and
 * characterRenderer.Standing for the place. Loops that wait for a beat have a limit of frames, so
 * a beat that never comes fails a check instead of hanging.
 */
using Game;
using GameClient;

namespace Tests.Battle;

public sealed class StageTests : ClientTest
{
    [Theory]
    [InlineData("battle/teams", 5, false)]
    [InlineData("battle/teams", 5, true)]
    [InlineData("battle/teams", 8, false)]
    [InlineData("battle/teams", 8, true)]
    [InlineData("battle/teams", 3, false, false, 3)]
    [InlineData("battle/teams", 3, true, false, 3)]
    [InlineData("battle/isle", 5, false)]
    [InlineData("battle/isle", 5, true)]
    [InlineData("battle/isle", 8, false)]
    [InlineData("battle/isle", 8, true)]
    [InlineData("battle/isle", 1, false, true)]
    [InlineData("battle/isle", 1, true, true)]
    [InlineData("scenes/mihunta", 1, false, true)]
    [InlineData("scenes/mihunta", 1, true, true)]
    [InlineData("scenes/mihunta", 1, false, true, 1)]
    [InlineData("scenes/mihunta", 1, true, true, 1)]
    public void No_head_hides_another_and_all_are_in_the_picture(string court, int foes, bool television, bool isGreat = false, int heroes = 5)
    {
        App.Television = television;
        GameClient.Client.Game.Mode = GameMode.Campaign;
        Resources.Load<SceneObject>(court)!.Clone();
        GameManager.ins.gameModeBase = new() { gameManager = GameManager.ins };
        Frames();
        for (var i = 0; i < heroes + foes; i++)
        {
            // Fills rows of five from x -2 to 2, beginning at z -1. With five heroes and eight
            // foes, the foes take the row at z 0 and three places at z 1. The first foe is the
            // great one if the case asks for him.
            var fighter = BattleTest.Champion(i < heroes ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(i % 5 - 2, 0, i / 5 - 1), i % 5, isGreat && i == heroes ? "wubo" : "jianke");
            if (isGreat && i == heroes)
            {
                const int master = 9005; // Nobody is taller than one of the masters of the isles.
                var info = fighter.characterState.heroInfo!;
                // Replaces only the number and keeps the rest of the fighter's data.
                info.Data = new(master, info.Data.Data);
                fighter.Object.Add<Boss>();
            }
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        }
        Seconds(3);
        var all = SeenFighter.All.ToArray();
        Assert.Equal(heroes + foes, all.Length);
        // The coordinates start from the middle of the screen. The frame reaches 44 % of the width
        // to either side, 32 % of the height down and, as .68 - .32 = .36, 36 % up.
        var picture = new Rect(-App.Width * .44f, -App.Height * .32f, App.Width * .88f, App.Height * .68f);
        foreach (var one in all)
        {
            Assert.True(picture.Contains(one.Eyes.Center) && one.Head.Top < picture.Top, $"{one.Fighter.Object.Name} stands at the edge of the picture or beyond it, at {one.Head}");
            // Each pair is tested both ways, because one's head may cover the other's eyes without
            // the reverse being true.
            foreach (var other in all)
                if (one != other)
                    Assert.True(one.Eyes.Common(other.Head) == 0, $"{other.Head} lies on {one.Eyes}");
        }
    }

    /// <summary>One hero stands before two foes, and nobody strikes by himself.</summary>
    (CharacterHealth Hero, CharacterHealth[] Foes) Meet(string body, string court = "battle/isle")
    {
        GameClient.Client.Game.Mode = GameMode.Campaign;
        Resources.Load<SceneObject>(court)!.Clone();
        GameManager.ins.gameModeBase = new() { gameManager = GameManager.ins };
        Frames();
        var hero = BattleTest.Champion(CharacterUnion.Union_2, new(0, 0, -1), body: body);
        CharacterHealth[] foes = [BattleTest.Champion(CharacterUnion.Union_4, new(0, 0, 1)), BattleTest.Champion(CharacterUnion.Union_4, new(1, 0, 1), 1)];
        // The foes and the hero must not start a beat of their own, or the tests couldn't tell
        // whose blow they see.
        foreach (var fighter in foes.Append(hero))
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        // Lets the fighters reach their marks, so that places noted by a test are places of rest.
        Seconds(3);
        return (hero, foes);
    }

    /// <summary>Lets somebody begin a great skill, as far as one sees it.</summary>
    static CharacterSkillSlot Cast(CharacterHealth hero, string template)
    {
        var skill = hero.characterSkill.skillSlots[2];
        (skill.index, skill.skillObject) = (2, Resources.Load<SkillBase>(template));
        // Only the event is raised. No skill is spawned and nobody is wounded by this, so a test
        // that needs wounds causes them itself.
        GameEvent.Ins.OnSkillPrepare(hero, new(), skill);
        return skill;
    }

    [Fact]
    public void A_great_skill_that_helps_ends_behind_the_own_team_and_brings_no_foe_into_the_middle()
    {
        var (hero, foes) = Meet("wuseng");
        // Noted before the cast, to show afterwards that the foe hasn't been drawn from his place.
        var stands = foes[0].characterRenderer.Standing;
        Cast(hero, "skill/801103");
        List<FinaleManner> endings = [];
        for (var frame = 0; frame < 200 && FightShow.Ins.Now is not { Skill: { }, HasLanded: true }; frame++)
        {
            Frames();
            // A finale lives for many frames and is noted in each of them, which is why the check
            // below looks at distinct manners.
            if (Scenes.Find<Finale>() is var end && end)
                endings.Add(end.Manner);
        }
        Assert.Equal([FinaleManner.Rises], endings.Distinct());
        Assert.InRange(Vector3.Distance(stands, foes[0].characterRenderer.Standing), 0, .3f);
    }

    [Fact]
    public void What_opens_round_the_caster_of_a_great_skill_does_so_once_although_that_kills()
    {
        var (hero, foes) = Meet("jianke");
        Cast(hero, "skill/800103");
        foes[0].CauseDamage(1000, false, hero, true, null, true);
        // A set counts a retinue once however many frames it lasts, so a second entry means that a
        // second one has opened.
        HashSet<Retinue> opened = [];
        // Runs on until .2 seconds after the fall's blow, which gives a wrongly repeated retinue
        // time to appear.
        for (var frame = 0; frame < 200 && FightShow.Ins.Now is not { Kind: BeatKind.Fall, SinceBlow: > .2f }; frame++)
        {
            Frames();
            opened.UnionWith(Scenes.FindAll<Retinue>());
        }
        // Shows that the loop ended with the fall and not at its limit of frames.
        Assert.Equal(BeatKind.Fall, FightShow.Ins.Now?.Kind);
        Assert.Single(opened);
    }

    [Fact]
    public void A_great_skill_that_wounds_only_later_is_seen_striking_all_whom_it_reaches()
    {
        var (hero, foes) = Meet("jianke");
        var skill = Cast(hero, "skill/802503");
        Seconds(.7f);
        hero.characterAttack.Hit = 1e4f;
        // The skill itself comes .7 seconds after it was announced. Its target is one foe, yet
        // both must be among the wounds of the beat that is already on show.
        SkillBase.SpawnSkill(skill.skillObject!, new([5], default) { user = hero, target = foes[0], ClientInfo = Heroes.Skill() }, true);
        Seconds(.5f);
        Assert.True(FightShow.Ins.Now is { Skill: { }, HasLanded: true, Wounds.Count: 2 });
    }

    /// <summary>A great skill that comes to nothing isn't shown as if it struck.</summary>
    /// <param name="isAwaited">Whether one still watches something else when it is cast.</param>
    [Theory]
    [InlineData(true, false, BeatKind.Fall)]
    [InlineData(false, false, BeatKind.Daze)]
    [InlineData(false, true, BeatKind.Fall)]
    public void Whose_great_skill_is_broken_off_is_seen_with_what_has_befallen_him(bool isAwaited, bool isDeadly, object watched)
    {
        var (hero, foes) = Meet("jianke");
        var skill = hero.characterSkill.skillSlots[2];
        (skill.index, skill.skillObject, skill.Owner) = (2, Resources.Load<SkillBase>("skill/800103"), hero.characterSkill);
        // A foe's fall is put on show first, and two frames let it begin. The great skill must
        // then wait behind it.
        if (isAwaited)
        {
            foes[1].CauseDamage(1000, false, hero, true, null, true);
            Frames(2);
        }
        // Unlike Cast this really uses the skill, so that a faint or death has something to break
        // off.
        Assert.True(hero.characterSkill.UseSkill(2, foes[0].transform.Position, false, null, null));
        Frames(10);
        Assert.Equal(!isAwaited, FightShow.Ins.Now is { Skill: { } });
        if (isDeadly)
            hero.Suicide();
        else
            BuffFaint.Faint(hero, 3, "", 0);
        Frames();
        // While the foe's fall is awaited, that fall stays on show. Otherwise one sees the
        // caster's own daze or his fall.
        Assert.Equal(watched, FightShow.Ins.Now?.Kind);
        for (var frame = 0; frame < 200; frame++)
        {
            // A skill that was waiting must not turn up later either, so the show is watched for
            // 200 more frames.
            Assert.Null(FightShow.Ins.Now?.Skill);
            Frames();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_great_skill_hurls_no_duellist_out_of_the_picture(bool television)
    {
        App.Television = television;
        var (hero, foes) = Meet("jianke", "battle/duel");
        Cast(hero, "skill/800103");
        foes[0].CauseDamage(1, false, hero, true, null, true);
        var seen = 0;
        for (var frame = 0; frame < 150; frame++)
        {
            Frames();
            // Judges only frames in which the great skill is on show and not alone in the picture.
            if (FightShow.Ins is not { Now.Skill: { }, IsAlone: false })
                continue;
            seen++;
            foreach (var fighter in (CharacterHealth[])[hero, foes[0]])
            {
                var face = fighter.hud!.FaceIn(Camera.Main!);
                // The face is measured in shares of the picture, so its left edge must be above 0
                // and its right edge below 1.
                Assert.True(face is { X: > 0, Right: < 1 }, $"{fighter.Object.Name} is seen at {face}");
            }
        }
        // Without this the test would pass even if no frame had been judged.
        Assert.True(seen > 30);
    }

    [Fact]
    public void Whoever_strikes_in_vain_steps_back_to_his_mark()
    {
        var (hero, foes) = Meet("jianke", "battle/duel");
        var mark = hero.characterRenderer.Standing;
        // A swing without any damage after it is a blow that misses.
        GameEvent.Ins.OnSwing(hero, foes[0], hero.characterState.animator.ClipIn("attack0")!, .3f);
        var (last, farthest, widest) = (mark, 0f, 0f);
        for (var frame = 0; frame < 90; frame++)
        {
            Frames();
            // The right side of the assignment is worked out before anything is stored, so the
            // last place in it is still that of the frame before.
            var now = hero.characterRenderer.Standing;
            (last, farthest, widest) = (now, Math.Max(farthest, Vector3.Distance(now, mark)), Math.Max(widest, Vector3.Distance(now, last)));
        }
        // The three checks belong together: he has gone forward, never in a leap, and has come
        // back.
        Assert.InRange(farthest, .4f, 2);
        Assert.InRange(widest, 0, .2f);
        Assert.InRange(Vector3.Distance(last, mark), 0, .3f);
    }

    [Fact]
    public void What_somebody_throws_reaches_his_foe_as_the_blow_lands()
    {
        var (hero, foes) = Meet("fenghou");
        var dart = hero.characterRenderer.MainRenderer!.Object.Get<Dart>()!;
        foes[0].CauseDamage(1, false, hero, true, null, true);
        List<float> way = [];
        for (var frame = 0; frame < 200 && FightShow.Ins.Now is not { HasLanded: true, Kind: BeatKind.Exchange }; frame++)
        {
            Frames();
            // A flight exists only while the dart is in the air, so frames before the throw add
            // nothing.
            if (dart.Flight is var (_, share))
                way.Add(share);
        }
        // Sorting the shares must change nothing, which means that the dart never flies backwards.
        // It must also be seen early on its way and in at least six frames.
        Assert.True(way.Count > 5 && way[0] < .2f && way.Order().SequenceEqual(way), string.Join(" ", way));
        // The loop stops as the blow lands, and by then the dart has covered its whole way, a
        // share of about 1.
        Assert.InRange(way[^1], .9f, 1.1f);
        Assert.Null(dart.Flight);
    }

    [Fact]
    public void What_strikes_ahead_is_seen_to_go_at_the_same_fighter()
    {
        var (hero, foes) = Meet("jianke");
        foreach (var foe in foes)
        {
            var from = foe.transform.Position;
            var seen = FightShow.Ins.Present.ToMark(from, (hero.transform.Position - from).Normalized);
            // Both are directions, and for vectors of length one a dot product of at least .99
            // allows about 8 degrees between them.
            Assert.InRange(Vector3.Dot(seen, hero.characterRenderer.WayFrom(foe.characterRenderer).Normalized), .99f, 1.01f);
        }
    }

    [Fact]
    public void Whoever_strikes_goes_back_to_his_mark_when_his_foe_is_taken_away()
    {
        var (hero, foes) = Meet("jianke");
        var mark = hero.characterRenderer.Standing;
        foes[0].CauseDamage(1, false, hero, true, null, true);
        Seconds(.8f);
        // Proves that he really is away from his mark when his foe vanishes. Otherwise the last
        // check would say nothing.
        Assert.InRange(Vector3.Distance(mark, hero.characterRenderer.Standing), 1, 10);
        foes[0].Object.Destroy();
        Seconds(2);
        Assert.InRange(Vector3.Distance(mark, hero.characterRenderer.Standing), 0, .4f);
    }

    [Fact]
    public void Whoever_performs_a_great_skill_also_strikes_the_last_blow_although_another_has_slain_all()
    {
        var (hero, foes) = Meet("jianke");
        var other = BattleTest.Champion(CharacterUnion.Union_2, new(1, 0, -1), 1);
        // He joins after Meet, so he has to be quieted here and given his own time to take his
        // place.
        other.characterAi.Active = other.characterAttack.Active = false;
        Seconds(2);
        Cast(hero, "skill/800103");
        Seconds(.3f);
        // The other hero kills both foes while the great skill is still on show, and the end of
        // the fight follows in the same frame.
        foreach (var foe in foes)
            foe.CauseDamage(1000, false, other, true, null, true);
        GameEvent.Ins.OnEnd(true);
        List<string> strikers = [];
        for (var frame = 0; frame < 300; frame++)
        {
            Frames();
            // Adds an entry only when it differs from the last one, so a beat of many frames
            // counts once. True means that the caster strikes. A fall would be listed as well, so
            // the expected list also shows that none is seen.
            if (FightShow.Ins.Now is { Kind: BeatKind.LastBlow or BeatKind.Victory or BeatKind.Fall } beat && (strikers.Count == 0 || strikers[^1] != $"{beat.Kind} {beat.Striker.Body.c == hero.c}"))
                strikers.Add($"{beat.Kind} {beat.Striker.Body.c == hero.c}");
        }
        Assert.Equal(["LastBlow True", "Victory True"], strikers);
    }
}
