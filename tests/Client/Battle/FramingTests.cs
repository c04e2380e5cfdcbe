using Game;

namespace Tests.Battle;

public class FramingTests : BattleTest
{
    [Fact]
    public void The_camera_stays_where_it_is_seen_until_it_follows_on()
    {
        var view = new SceneObject("camera") { Tag = "MainCamera", Active = false };
        view.Add<Camera>();
        view.Add<FollowedPose>();
        var follower = view.Add<QarnCamera>();
        follower.RotOffset = new(35, 0);
        view.Add<FightFraming>().Pitch = 45;
        view.Active = true;
        follower.SetTarget(Champion(CharacterUnion.Union_2, new(1, 0, 2)).characterState, false);
        Seconds(2);

        var inFrame = (Vector3.Zero, Vector3.Zero);
        GameManager.ins.update += () => inFrame = (view.Place.Position, view.Place.Angles);
        var shown = (view.Place.Position, view.Place.Angles);
        Frames();
        Assert.Equal(45, shown.Angles.X, .1f);
        Assert.Equal(shown, inFrame);
    }

    [Fact]
    public void The_last_blow_is_shown_with_all_who_live()
    {
        var view = Watch(48);
        view.Object.Add<FightFraming>();
        CharacterHealth fallen = Champion(CharacterUnion.Union_4, new(0, 0, 3)),
            left = Champion(CharacterUnion.Union_2, new(-3.5f, 0, -3)), right = Champion(CharacterUnion.Union_2, new(3.5f, 0, 2), 1);
        QarnCamera.Instance.SetTarget(left.characterState, false);
        FightFraming.CloseIn(fallen, 5, keepsOthers: true);
        Seconds(2);
        Assert.All([fallen, left, right], fighter =>
        {
            var seen = view.Object.Get<Camera>()!.WorldToViewport(fighter.transform.Position);
            Assert.InRange(seen.X, .03f, .97f);
            Assert.InRange(seen.Y, .24f, .76f);
        });
    }

    [Fact]
    public void Winners_come_together_round_whoever_has_decided_the_fight_and_each_face_is_seen()
    {
        var view = Watch(43);
        view.Object.Add<FightFraming>();
        view.Object.Add<Crowd>();
        Vector3[] places = [new(-4, 0, 2), new(-3.8f, 0, -2), new(0, 0, 3), new(.2f, 0, -1), new(4, 0, 0)];
        var winners = places.Select((place, number) => Champion(CharacterUnion.Union_2, place, number)).ToList();
        QarnCamera.Instance.SetTarget(winners[0].characterState, false);
        GameManager.ins.IsShow = GameManager.ins.gameIsOver = true;
        GameManager.ins.HideNumbers();
        var victor = winners[3];
        FightFraming.ShowWinners(winners, victor);
        Seconds(3);
        Assert.Same(victor, winners.MinBy(winner => Vector3.Distance(winner.characterRenderer.Standing, view.Position)));
        const float face = .16f; // A share of the picture's width.
        var faces = winners.Select(winner => view.Object.Get<Camera>()!.WorldToViewport(winner.characterRenderer.Standing + new Vector3(0, 1.2f)))
            .Select(static seen => new Vector2(seen.X, seen.Y * App.Height / App.Width)).ToList();
        Assert.InRange(faces.Min(static seen => seen.X), .03f, .4f);
        Assert.InRange(faces.Max(static seen => seen.X), .6f, .97f);
        Assert.All(faces, one => Assert.All(faces, other => Assert.True(one == other || (one - other).Length > face)));
    }

    /// <summary>Television looks at its fights from a flatter angle.</summary>
    [Theory]
    [InlineData(31)]
    [InlineData(42)]
    public void The_head_of_who_stands_behind_shows_over_the_one_before_him(float pitch)
    {
        var view = Watch(pitch);
        CharacterHealth front = Champion(CharacterUnion.Union_2, default), behind = Champion(CharacterUnion.Union_2, new(0, 0, .3f), 1);
        Seconds(1);
        var higher = Vector3.Dot(behind.transform.Position - front.transform.Position, view.Up);
        Assert.InRange(higher, front.characterControl.agent.Radius * 1.8f, 1.4f);
    }

    [Fact]
    public void The_caster_of_a_great_skill_turns_to_the_viewer_and_hides_nobody()
    {
        var view = Watch(37);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>();
        var light = Stage(view);
        CharacterHealth caster = Champion(CharacterUnion.Union_2, new(0, 0, 1.5f)), before = Champion(CharacterUnion.Union_2, default, 1);
        Seconds(1);
        float Gap() => MathF.Abs(Vector3.Dot(caster.characterRenderer.Shown!.Position - before.characterRenderer.Shown!.Position, view.Right));
        float FaceAway() => MathF.Abs(Maths.AngleBetween(view.Angles.Y + 180, caster.characterRenderer.MainRenderer!.Place.Angles.Y));
        float FacesApart()
        {
            var way = caster.hud!.target.Position - before.hud!.target.Position;
            return new Vector2(Vector3.Dot(way, view.Right), Vector3.Dot(way, view.Up)).Length;
        }
        var usual = Gap();
        Cast(caster);
        caster.transform.Angles = view.Angles with { X = 0 };
        Assert.Equal(180, FaceAway(), 1f);
        var veil = view.Object.Add<QarnScreenColorMulti>();
        light.HighLight(caster);
        Assert.Equal(0, veil.Strength);
        Seconds(.4f);
        Assert.InRange(FacesApart(), 1.1f, 3);
        Assert.InRange(FaceAway(), 0, 61);
        light.StopHighLight();
        Seconds(4);
        Assert.Equal(usual, Gap(), .1f);
    }

    [Fact]
    public void The_caster_of_a_great_skill_steps_before_his_own_side()
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>();
        var light = Stage(view);
        var all = Enumerable.Range(0, 8).Select(i => Champion(i < 5 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(i % 5 - 2, 0, i / 5 * 3), i % 5)).ToList();
        foreach (var fighter in all)
        {
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
            fighter.characterControl.agent.Radius = 0;
        }
        Seconds(3);
        var caster = all.Take(5).MinBy(static fighter => fighter.characterRenderer.Standing.Z)!;
        Cast(caster);
        light.HighLight(caster);
        Seconds(.5f);
        var ways = all.ConvertAll(fighter => fighter.characterRenderer.Standing.Z - caster.characterRenderer.Standing.Z);
        Assert.Equal(5, ways.FindIndex(static way => way > .5f));
        Assert.Equal(4, ways.Count(static way => way < -.5f));
    }

    internal static HighLightCamera Stage(Place view)
    {
        var stage = new SceneObject("stage", view) { Active = false };
        var light = stage.Add<HighLightCamera>();
        light._thisCamera = stage.Add<Camera>();
        stage.Active = true;
        GameManager.ins.IsShow = true;
        return light;
    }

    internal static void Cast(CharacterHealth caster)
    {
        var skills = caster.characterSkill;
        var skill = SceneObject.NewTemplate("skill", false).Add<SkillBase>();
        (skill.useDistance, skill.affectUnionType) = (5, AffectUnionType.Enemy);
        (skills.skillSlots[0].skillObject, skills.skillSlots[0].clientInfo, skills.skillSlots[0].Owner, skills.skillSlots[0].unlocked) = (skill, Heroes.Skill(), skills, true);
        Assert.True(skills.UseSkill(0, default, false, null, null));
    }

    [Fact]
    public void A_giant_leaps_no_higher_than_the_controls_over_the_fight()
    {
        var view = Watch(37);
        GameManager.ins.IsShow = true;
        var giant = Champion(CharacterUnion.Union_4, new(0, 0, 1));
        giant.characterAi.Active = false;
        giant.characterRenderer.BodyScale!.LocalScale *= 2;
        var gestures = giant.Object.Add<BossGestures>();
        Frames(2);
        var (least, most) = (1f, 0f);
        gestures.Roar();
        for (var i = 0; i < 60; i++)
        {
            Frames();
            var head = Camera.Main!.WorldToViewport(giant.hud!.target.Position).Y;
            (least, most) = (Math.Min(least, head), Math.Max(most, head));
        }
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
        CharacterHealth[] victims = [Champion(CharacterUnion.Union_2, new(-3, 0, 2)), Champion(CharacterUnion.Union_2, new(3, 0, 2), 1)];
        foreach (var victim in victims)
        {
            victim.characterAi.Active = victim.characterAttack.Active = false;
            giant.characterAttack.attackTarget = victim;
            giant.transform.LookAt(victim.transform.Position);
            for (var i = 0; i < 20; i++)
            {
                Frames();
                var away = Maths.AngleBetween(view.Angles.Y + 180, giant.transform.Angles.Y + giant.characterRenderer.Turn);
                Assert.InRange(MathF.Abs(away), 0, 40);
            }
        }
    }

    [Fact]
    public void A_newcomer_is_seen_at_his_place_at_once_and_steps_of_his_own_do_not_carry_him_from_it()
    {
        var view = Watch(37);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>();
        GameManager.ins.IsShow = true;
        GameManager.ins.NotInBattle = false;
        CharacterHealth hero = Champion(CharacterUnion.Union_2, default), foe = Champion(CharacterUnion.Union_4, new(.1f, 0, .1f));
        foreach (var fighter in (ReadOnlySpan<CharacterHealth>)[hero, foe])
        {
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
            fighter.characterControl.agent.Radius = 0;
        }
        Frames(2);
        Vector3 Seen() => hero.transform.Position + hero.characterRenderer.Aside;
        var place = Seen();
        Assert.InRange(foe.transform.Position.Z + foe.characterRenderer.Aside.Z - place.Z, 2, 4);
        hero.transform.Position += new Vector3(0, 0, .8f);
        Frames(2);
        Assert.InRange(Vector3.Distance(place, Seen()), 0, .2f);
    }

    [Fact]
    public void Who_runs_to_his_place_keeps_his_face_to_the_foes()
    {
        var view = Watch(37);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        GameManager.ins.NotInBattle = false;
        CharacterHealth hero = Champion(CharacterUnion.Union_2, default), foe = Champion(CharacterUnion.Union_4, new(0, 0, 5));
        hero.characterAi.Active = hero.characterAttack.Active = foe.characterAi.Active = false;
        hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, new Vector3(0, 0, -8));
        Seconds(1);
        Assert.True(hero.characterState.IsCurrentState(CharacterFSM.State.Run));
        Assert.InRange(MathF.Abs(Maths.AngleBetween(0, hero.transform.Angles.Y)), 150, 180);
        Assert.InRange(MathF.Abs(Maths.AngleBetween(0, hero.transform.Angles.Y + hero.characterRenderer.Turn)), 0, 50);
    }

    [Fact]
    public void A_giant_is_shown_behind_the_small_who_stand_close_behind_him()
    {
        var view = Watch(37);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        CharacterHealth giant = Champion(CharacterUnion.Union_2, default), small = Champion(CharacterUnion.Union_2, new(.1f, 0, .4f), 1);
        giant.characterControl.agent.Radius = small.characterControl.agent.Radius = 0;
        giant.characterRenderer.BodyScale!.LocalScale *= 2;
        Seconds(2);
        Assert.InRange(giant.characterRenderer.Aside.Z - small.characterRenderer.Aside.Z, .6f, 3);
    }

    [Fact]
    public void The_players_side_is_shown_before_the_other_with_room_round_everybody_however_they_mix()
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>();
        GameManager.ins.IsShow = true;
        var all = Enumerable.Range(0, 10).Select(i => Champion(i % 2 == 0 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(i * .2f - 1, 0, i % 3 - 1), i % 5)).ToList();
        foreach (var fighter in all)
        {
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
            fighter.characterControl.agent.Radius = 0;
        }
        Seconds(3);
        var shown = all.ConvertAll(static fighter => fighter.transform.Position + fighter.characterRenderer.Aside);
        Vector3[] ours = [.. shown.Where(static (_, i) => i % 2 == 0)], theirs = [.. shown.Where(static (_, i) => i % 2 == 1)];
        Assert.InRange(theirs.Min(static at => at.Z) - ours.Max(static at => at.Z), 1.5f, 4);
        foreach (var side in (ReadOnlySpan<Vector3[]>)[ours, theirs])
            for (var i = 1; i < side.Length; i++)
                for (var j = 0; j < i; j++)
                    Assert.InRange(Vector3.Distance(side[i], side[j]), 1.1f, 6.5f);
    }

    [Fact]
    public void Who_draws_the_blows_of_the_foes_stands_nearest_to_them_and_is_followed_by_who_stood_behind()
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>();
        GameManager.ins.IsShow = true;
        var foe = Champion(CharacterUnion.Union_4, new(0, 0, 3));
        var ours = Enumerable.Range(0, 5).Select(slot => Champion(CharacterUnion.Union_2, new(slot - 2, 0, -1), slot)).ToList();
        foreach (var (slot, threat) in new[] { 50, 10, 600, 100, 50 }.Index())
            ours[slot].characterState.heroInfo!.Data.Data.BaseHatred = threat;
        foreach (var fighter in ours.Append(foe))
        {
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
            fighter.characterControl.agent.Radius = 0;
        }
        Seconds(3);
        Assert.Equal([2, 3], Foremost().Order());

        ours[2].Suicide();
        Seconds(3);
        Assert.Equal([0, 3], Foremost().Order());

        IEnumerable<int> Foremost() => Enumerable.Range(0, 5).Where(slot => ours[slot].isAlive)
            .OrderByDescending(slot => ours[slot].transform.Position.Z + ours[slot].characterRenderer.Aside.Z).Take(2);
    }

    [Fact]
    public void Fighters_leap_out_of_their_ranks_and_back_while_the_rules_leave_them_on_their_spots()
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>();
        new SceneObject().Add<ArenaSpawn>();
        GameManager.ins.IsShow = true;
        GameManager.ins.NotInBattle = false;
        var all = Enumerable.Range(0, 4).Select(i => Champion(i < 2 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(i % 2 - .5f, 0, i / 2), i)).ToList();
        foreach (var fighter in all)
        {
            fighter.characterAi.Active = false;
            fighter.characterControl.agent.Radius = 0;
        }
        var spots = all.ConvertAll(static fighter => fighter.transform.Position);
        var ways = all.ConvertAll(static _ => new List<float>());
        for (var i = 0; i < 40; i++)
        {
            Seconds(.25f);
            all.ForEach(static fighter => fighter.HP = fighter.HPMax);
            foreach (var (way, fighter) in ways.Zip(all))
                way.Add(fighter.characterRenderer.Standing.Z);
        }
        Assert.Equal(spots, all.ConvertAll(static fighter => fighter.transform.Position));
        Assert.Contains(ways, static way => way.Max() - way.Min() > .7f);
    }

    /// <summary>Two who strike only when a test says so, each so far from the middle.</summary>
    static (CharacterCom Striker, CharacterCom Victim) Opponents(float far)
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        CharacterCom striker = Champion(CharacterUnion.Union_2, new(0, 0, -far)), victim = Champion(CharacterUnion.Union_4, new(0, 0, far));
        foreach (var fighter in new[] { striker, victim })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        return (striker, victim);
    }

    /// <summary>Lets somebody strike the blow that all look at.</summary>
    static void Strike(CharacterCom striker, CharacterCom victim)
    {
        const float untilBlow = .4f;
        striker.characterState.ProcessEvent(CharacterFSM.Event.Find_enemy);
        striker.characterRenderer.RaiseFor(victim.characterRenderer, striker.characterState.animator.ClipIn(CharacterState.Attacks[0])!, untilBlow);
        Seconds(untilBlow);
        striker.characterRenderer.Lead(victim.characterRenderer);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_leading_blow_throws_the_other_back_a_moment_after_it_has_met_him(bool fromAfar)
    {
        var (striker, victim) = Opponents(2);
        striker.characterAttack.AttackSlots[0].Shift = !fromAfar;
        Seconds(1);
        var body = (Figure)victim.characterRenderer.MainRenderer!;
        Strike(striker, victim);
        Seconds(BlowWave.Flight);
        Assert.Equal(Vector3.Zero, body.Blow);
        if (fromAfar)
            victim.characterRenderer.HurtBlink(5, striker, false, null);
        Seconds(BlowWave.Freeze * .7f);
        Assert.Equal(Vector3.Zero, body.Blow);
        Seconds(BlowWave.Freeze);
        Assert.InRange(body.Blow.Length, .5f, 1.2f);
    }

    [Theory]
    [InlineData(.001f, .5f, .85f)]
    [InlineData(1, 1, 1.3f)]
    public void A_hard_leading_blow_throws_the_other_farther_than_a_light_one(float lifeTaken, float least, float most)
    {
        HitScale.Reset();
        var (striker, victim) = Opponents(2);
        striker.characterAttack.AttackSlots[0].Shift = false;
        Seconds(1);
        Strike(striker, victim);
        Seconds(BlowWave.Flight);
        victim.characterRenderer.HurtBlink(victim.characterHealth.HPMax * lifeTaken, striker, false, null);
        Seconds(BlowWave.Freeze + .1f);
        Assert.InRange(((Figure)victim.characterRenderer.MainRenderer!).Blow.Length, least, most);
    }

    [Fact]
    public void A_blow_bursts_on_whom_it_strikes_wherever_he_is_carried_meanwhile()
    {
        Watch(48).Position = new(0, 12, -11);
        GameManager.ins.IsShow = true;
        CharacterCom striker = Champion(CharacterUnion.Union_2, new(0, 0, -2)), victim = Champion(CharacterUnion.Union_4, new(0, 0, 2));
        foreach (var fighter in new[] { striker, victim })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(.5f);
        var wave = striker.characterRenderer.MainRenderer!.Object.Get<BlowWave>()!;
        striker.characterRenderer.ShowLanding(victim.characterRenderer);
        victim.characterRenderer.Aside += new Vector3(4, 0);
        Seconds(.1f);
        var burst = 2 * wave.Bounds.Center - wave.Place.Position;
        Assert.InRange(Vector3.Distance(burst with { Y = 0 }, victim.characterRenderer.Standing), 0, 1);
        Seconds(.3f);
        Assert.True(wave.Bounds.Radius < 0);
    }

    [Fact]
    public void A_heavy_hit_of_a_skill_flies_to_its_victim_before_he_reels_and_a_number_tells_of_it()
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = GameUI.UI.HUD.Object.Active = true;
        HitScale.Reset();
        CharacterCom caster = Champion(CharacterUnion.Union_2, new(0, 0, -2)), victim = Champion(CharacterUnion.Union_4, new(0, 0, 2));
        foreach (var fighter in new[] { caster, victim })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(1);
        HitScale.Note(caster, 1);
        var slot = caster.characterSkill.skillSlots[0];
        (slot.skillObject, slot.clientInfo, slot.Owner) = (SceneObject.NewTemplate("bolt", false).Add<SkillBase>(), Battle.Heroes.Skill(), caster.characterSkill);
        caster.characterState.HandleServerSkillEvent(0, victim.transform.Position, false);
        var (body, health) = ((Figure)victim.characterRenderer.MainRenderer!, victim.characterHealth);
        health.Damage(false, health.HP / 2, false, caster, true);
        Seconds(BlowWave.Flight);
        Assert.Equal((true, Vector3.Zero), (LeadingBlow.IsStruckBy(caster.characterRenderer), body.Blow));
        Assert.Null(GameUI.UI.HUD.Object.GetBelow<HUDText>());
        Seconds(BlowWave.Flight + BlowWave.Freeze * 2);
        Assert.InRange(body.Blow.Length, .5f, 1.2f);
        Assert.NotNull(GameUI.UI.HUD.Object.GetBelow<HUDText>());
        Seconds(2);
        health.Damage(false, health.HP / 2, false, caster, true, HitMarks.ForLingering);
        Seconds(.1f);
        Assert.Equal((false, Vector3.Zero), (LeadingBlow.IsSeen, body.Blow));
    }

    [Fact]
    public void Between_two_teams_only_those_in_the_leading_blow_are_lit_and_then_all_again()
    {
        Watch(35).Object.Add<Crowd>();
        new SceneObject().Add<ArenaSpawn>();
        GameManager.ins.IsShow = true;
        CharacterCom[] all = [Champion(CharacterUnion.Union_2, new(-3, 0, -1)), Champion(CharacterUnion.Union_4, new(3, 0, -1)),
            Champion(CharacterUnion.Union_2, new(-3, 0, 2), 1), Champion(CharacterUnion.Union_4, new(3, 0, 2), 1)];
        foreach (var fighter in all)
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(1);
        Strike(all[0], all[1]);
        Seconds(Exchange.Stays * .8f);
        Assert.Equal([true, true, false, false], Array.ConvertAll(all, static fighter => Brightness(fighter) > .95f));
        Seconds(Exchange.Stays * 2);
        Assert.All(all, static fighter => Assert.Equal(1, Brightness(fighter), .05f));

        static float Brightness(CharacterCom fighter) => ((ModelRenderer)fighter.characterRenderer.MainRenderer!).Brightness;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Everybody_lunges_when_he_strikes_but_only_the_leading_blow_throws_another_back(bool leads)
    {
        const float step = .3f, staggers = .55f; // So far his head comes at least, and so hard a lesser blow bends the other.
        Watch(34).Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        var all = Enumerable.Range(0, 4).Select(static i => Champion(i % 2 == 0 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(i % 2 * 1.5f, 0, i / 2 * 3), i / 2)).ToList();
        foreach (var fighter in all)
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(2);
        if (!leads)
            LeadingBlow.Fell(all[2].characterRenderer, all[3].characterRenderer);
        var (striker, struck) = (all[0], all[1]);
        var head = striker.characterSkill.mountPointsDic[MountPointType.Head];
        var (stood, farthest, thrown) = (head.Position, 0f, 0f);
        striker.characterAttack.Active = true;
        striker.characterAttack.AttackTarget(struck);
        striker.characterState.ProcessEvent(CharacterFSM.Event.Find_enemy);
        for (var i = 0; i < (leads ? 100 : 36); i++)
        {
            Frames();
            farthest = MathF.Max(farthest, Vector3.Distance(head.Position, stood));
            thrown = MathF.Max(thrown, ((Figure)struck.characterRenderer.MainRenderer!).Blow.Length);
        }
        Assert.True(farthest > step && leads == thrown > staggers, $"{farthest} {thrown}");
    }

    [Fact]
    public void Two_of_two_teams_meet_between_them_for_the_leading_blow_while_all_others_stay()
    {
        var view = Watch(35);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>();
        new SceneObject().Add<ArenaSpawn>();
        GameManager.ins.IsShow = true;
        GameManager.ins.NotInBattle = false;
        var all = Enumerable.Range(0, 6).Select(i => Champion(i < 3 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(i % 3 - 1, 0, i / 3 * 2 - 1), i % 3)).ToList();
        foreach (var fighter in all)
        {
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
            fighter.characterControl.agent.Radius = 0;
        }
        Seconds(3);
        var before = all.ConvertAll(static fighter => fighter.characterRenderer.Standing);
        var (striker, victim) = (all[2], all[5]);
        Strike(striker, victim);
        Seconds(Exchange.Stays / 2);
        var ways = all.ConvertAll(fighter => Vector3.Distance(fighter.characterRenderer.Standing, before[all.IndexOf(fighter)]));
        Assert.All(ways.Index(), way => Assert.Equal(way.Index is 2 or 5, way.Item > .7f));
        Assert.InRange(Vector3.Distance(striker.characterRenderer.Standing, victim.characterRenderer.Standing), .8f, 3.5f * Spotlight.Nearer);
        Seconds(Exchange.Stays * 2);
        Assert.All(all.Index(), fighter => Assert.InRange(Vector3.Distance(fighter.Item.characterRenderer.Standing, before[fighter.Index]), 0, .7f));
    }

    [Fact]
    public void Who_strikes_a_great_demon_with_the_leading_blow_hangs_in_the_air_beside_his_head_and_then_lands_at_his_place()
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        CharacterHealth striker = Champion(CharacterUnion.Union_2, new(0, 0, -3)), boss = Champion(CharacterUnion.Union_4, new(0, 0, 2));
        foreach (var fighter in new[] { striker, boss })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        boss.Object.Add<Boss>();
        boss.characterRenderer.BodyScale!.LocalScale = Vector3.One * 1.9f;
        Seconds(1);
        var (body, head) = (striker.characterRenderer, ((Figure)boss.characterRenderer.MainRenderer!).UnderHead);
        Strike(striker, boss);
        Seconds(Exchange.Hangs / 2);
        Assert.InRange(body.Dashed.Y, .3f, 2.5f);
        Assert.True(MathF.Abs(body.Shown!.Position.X - head.X) > .8f, $"{body.Shown.Position} {head}");
        Seconds(Exchange.AtGiant * 2);
        Assert.Equal(default, body.Dashed);
    }

    [Fact]
    public void Duellists_change_their_sides_and_are_never_both_still()
    {
        var view = Watch(48);
        view.Position = new(0, 12, -11);
        view.Object.Add<Crowd>();
        var ring = view.Object.Add<DuelRing>();
        GameManager.ins.IsShow = true;
        GameManager.ins.NotInBattle = false;
        CharacterCom ours = Champion(CharacterUnion.Union_2, new(.5f, 0)), theirs = Champion(CharacterUnion.Union_4, new(-.5f, 0));
        foreach (var fighter in new[] { ours, theirs })
        {
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
            fighter.characterControl.agent.Radius = 0;
        }
        Seconds(2);
        List<Vector3> ways = [];
        List<float> turns = [];
        for (var i = 0; i < 40; i++)
        {
            Seconds(.25f);
            ways.Add(theirs.characterRenderer.Standing - ours.characterRenderer.Standing);
            turns.Add(ring.CourtTurn);
        }
        Assert.All(ways, static way => Assert.InRange(way.Length, .7f, 4.5f));
        Assert.All(ways.Zip(ways.Skip(1)), static pair => Assert.True((pair.Second - pair.First).Length > .05f, $"{pair}"));
        Assert.True(ways.Exists(static way => way.X > 1) && ways.Exists(static way => way.X < -1), string.Join(" ", ways));
        Assert.True(turns.Max() - turns.Min() > 20, string.Join(" ", turns));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Two_who_fight_alone_stay_whole_on_their_court_while_one_has_the_stage(int casting)
    {
        var view = Watch(25);
        var framing = view.Object.Add<FightFraming>();
        (framing.Nearest, framing.Bottom, framing.Top) = (.3f, .2f, .82f);
        var ring = view.Object.Add<DuelRing>();
        var crowd = view.Object.Add<Crowd>();
        crowd.Returning = 9;
        var light = Stage(view);
        CharacterHealth[] all = [Champion(CharacterUnion.Union_2, new(-.5f, 0, -1)), Champion(CharacterUnion.Union_4, new(.5f, 0, .2f))];
        foreach (var fighter in all)
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        QarnCamera.Instance.SetTarget(all[0].characterState, false);
        Seconds(2);
        Cast(all[casting]);
        light.HighLight(all[casting]);
        Seconds(.4f);
        // A blow or a dash takes one of them to the other.
        all[1 - casting].characterRenderer.Aside = all[casting].characterRenderer.Standing - all[1 - casting].transform.Position;
        Seconds(.3f);
        for (var i = 0; i < 20; i++)
        {
            Seconds(.1f);
            Assert.All(all, fighter =>
            {
                var body = fighter.characterRenderer;
                Assert.Equal(0, Camera.Main!.Excess(body.Standing, ring.HalfWidthOf(1) * body.Stature * body.Growth), .1f);
                Assert.InRange(body.Standing.X, -3, 3);
            });
        }
        light.StopHighLight();
    }

    [Fact]
    public void Each_hero_before_a_boss_is_shown_at_a_place_of_his_own()
    {
        var view = Watch(37);
        view.Object.Add<Crowd>();
        view.Object.Add<Formation>().Arc = new(2.2f, 4.2f);
        GameManager.ins.IsShow = true;
        var boss = Champion(CharacterUnion.Union_4, default);
        var team = Enumerable.Range(0, 5).Select(i => Champion(CharacterUnion.Union_2, new(2 + i % 2 * .1f, 0, -2.5f - i * .3f), i)).ToList();
        foreach (var fighter in team.Append(boss))
        {
            fighter.characterAi.Active = false;
            fighter.characterControl.agent.Radius = 0;
        }
        boss.Object.Add<Boss>();
        List<float> places = [];
        const int first = 8, last = 20;
        var shown = new Vector3[team.Count]; // On average, because the boss throws them about.
        for (var i = 0; i < last; i++, boss.HP = boss.HPMax)
        {
            Seconds(.25f);
            places.Add(boss.characterRenderer.Aside.X);
            for (var hero = 0; hero < shown.Length && i >= first; hero++)
                shown[hero] += (team[hero].transform.Position + team[hero].characterRenderer.Aside) / (last - first);
        }
        Assert.True(places.Max() - places.Min() < .4f, string.Join(" ", places)); // He keeps his, too.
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
        for (var i = 0; i < team.Count; i++)
            team[i].characterAttack.attackRadius = i % 2 == 0 ? 1.5f : 5;
        foreach (var fighter in team.Append(boss))
            fighter.characterAi.Active = false;
        boss.HP = boss.HPMax = 100000;
        Seconds(3);
        float Aside(CharacterHealth hero) => Vector3.Dot(hero.transform.Position + hero.characterRenderer.Aside - boss.transform.Position - boss.characterRenderer.Aside, view.Right);
        var row = team.OrderBy(Aside).ToList();
        Assert.True(Aside(row[^1]) < -1, string.Join(" ", row.Select(Aside)));
        var columns = row.Select(hero => view.DirectionToLocal(hero.transform.Position + hero.characterRenderer.Aside - view.Position)).Select(static seen => seen.X / seen.Z).ToList();
        Assert.All(columns.Zip(columns.Skip(1)), static pair => Assert.True(pair.Second - pair.First > .05f, $"{pair}")); // Each is seen whole.
        Assert.Equal([5, 5, 1.5f, 1.5f, 1.5f], row.Select(static hero => hero.characterAttack.attackRadius));
    }

    [Fact]
    public void Before_the_world_boss_everybody_keeps_his_place_until_he_has_fallen()
    {
        var view = Watch(18);
        new SceneObject("court").Add<WorldBossRoadLine>().CameraTarget = new SceneObject("target").Place;
        view.Object.Add<Crowd>();
        view.Object.Add<BossCourt>().Heroes = [new(-3, -1), new(3, -1)];
        GameManager.ins.IsShow = true;
        CharacterHealth left = Join(-1, 0), right = Join(1, 1);
        Seconds(3);
        Assert.Equal((-3, 3), (Place(left), Place(right)));
        left.transform.Position = new(2, 0);
        Seconds(3);
        Assert.Equal((-3, 3), (Place(left), Place(right)));

        right.Suicide();
        var next = Join(-2, 2);
        Seconds(3);
        Assert.Equal((-3, 3), (Place(left), Place(next)));

        CharacterHealth Join(float x, int slot)
        {
            var hero = Champion(CharacterUnion.Union_2, new(x, 0), slot);
            hero.characterAi.Active = false;
            hero.characterControl.agent.Radius = 0;
            return hero;
        }

        static int Place(CharacterHealth hero) => (int)MathF.Round(hero.transform.Position.X + hero.characterRenderer.Aside.X);
    }

    [Fact]
    public void Before_the_world_boss_those_who_are_left_share_out_the_places_to_both_sides()
    {
        var view = Watch(18);
        new SceneObject("court").Add<WorldBossRoadLine>().CameraTarget = new SceneObject("target").Place;
        view.Object.Add<Crowd>();
        view.Object.Add<BossCourt>().Heroes = [new(-4, 0), new(-2, -1), new(0, 0), new(2, -1), new(4, 0)];
        GameManager.ins.IsShow = true;
        var team = Enumerable.Range(0, 5).Select(slot => (CharacterHealth)Champion(CharacterUnion.Union_2, new(2 * slot - 4, 0), slot)).ToList();
        foreach (var hero in team)
            (hero.characterAi.Active, hero.characterControl.agent.Radius) = (false, 0);
        foreach (int[] places in (int[][])[[-4, -2, 0, 2, 4], [-4, -2, 2, 4], [-4, 0, 4], [-2, 2], [0]])
        {
            Seconds(3);
            Assert.Equal(places, team.Select(static hero => (int)MathF.Round(hero.transform.Position.X + hero.characterRenderer.Aside.X)));
            team[^1].Suicide();
            team.RemoveAt(team.Count - 1);
        }
    }

    [Fact]
    public void Before_the_world_boss_a_guest_without_a_place_fights_beside_the_picture_until_another_falls()
    {
        var view = Watch(18);
        new SceneObject("court").Add<WorldBossRoadLine>().CameraTarget = new SceneObject("target").Place;
        view.Object.Add<Crowd>();
        view.Object.Add<BossCourt>().Guests = [new(-2, 2), new(2, 2)];
        GameManager.ins.IsShow = true;
        var guests = new[] { -1, 1, .5f }.Select((x, slot) => (CharacterHealth)Champion(CharacterUnion.Union_4, new(x, 0, 1), slot)).ToList();
        foreach (var guest in guests)
            (guest.characterAi.Active, guest.characterControl.agent.Radius) = (false, 0);
        Seconds(2);
        Assert.Equal([true, true, false], guests.Select(IsSeen));

        guests[0].Suicide();
        Seconds(4);
        Assert.True(IsSeen(guests[2]));
        Assert.InRange(guests[2].characterRenderer.Standing.X, -2.5f, -1.5f);

        bool IsSeen(CharacterHealth guest) => view.Object.Get<Camera>()!.WorldToViewport(guest.characterRenderer.Standing).X is > 0 and < 1;
    }

    [Fact]
    public void The_last_hero_before_the_world_boss_falls_in_the_open_from_wherever_he_has_fought()
    {
        var view = Watch(18);
        new SceneObject("court").Add<WorldBossRoadLine>().CameraTarget = new SceneObject("target").Place;
        view.Object.Add<Crowd>();
        view.Object.Add<BossCourt>().LastStand = new(1, -2);
        GameManager.ins.IsShow = true;
        CharacterHealth last = Champion(CharacterUnion.Union_2, new(-3, 0, 2));
        last.characterRenderer.Backlight();
        last.Suicide();
        Seconds(.1f);
        Assert.InRange(Vector3.Distance(last.characterRenderer.Standing, new(1, 0, -2)), 0, 1.4f); // He comes to lie behind his feet.
        Seconds(2);
        Assert.InRange(Vector3.Distance(last.characterSkill.mountPointsDic[MountPointType.Body].Position, new(1, 0, -2)), 0, .7f);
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

    [Fact]
    public void Two_who_are_shown_on_the_wrong_sides_of_each_other_change_places()
    {
        Watch(37).Object.Add<Crowd>();
        GameManager.ins.IsShow = true;
        CharacterHealth left = Champion(CharacterUnion.Union_4, new(-.6f, 0)), right = Champion(CharacterUnion.Union_4, new(.6f, 0, .5f), 1);
        foreach (var fighter in (ReadOnlySpan<CharacterHealth>)[left, right])
            fighter.characterControl.agent.Radius = 0;
        (left.characterRenderer.Aside, right.characterRenderer.Aside) = (new(.9f, 0), new(-.9f, 0));
        Seconds(2);
        Assert.InRange(right.transform.Position.X + right.characterRenderer.Aside.X - left.transform.Position.X - left.characterRenderer.Aside.X, .9f, 1.6f);
    }

    [Fact]
    public void The_fallen_lie_beside_those_who_live_and_fade_before_somebody_who_steps_there()
    {
        Watch(34);
        CharacterHealth victim = Champion(CharacterUnion.Union_4, default), near = Champion(CharacterUnion.Union_2, new(-1, 0, -1.5f));
        near.characterAi.Active = false;
        var body = victim.characterSkill.mountPointsDic[MountPointType.Body];
        victim.Suicide();
        Seconds(.9f);
        Assert.InRange(Vector3.Distance(near.transform.Position, body.Position), .8f, 4);
        Assert.Equal(1, Opacity());

        near.transform.Position = body.Position with { Y = 0 };
        Seconds(.5f);
        Assert.True(victim.Object.Active);
        Assert.InRange(Opacity(), 0, .1f);
        Assert.False(((Figure)victim.characterRenderer.MainRenderer!).ThrowsShadow);

        float Opacity() => victim.characterRenderer._normalMat[0].GetFloat("_AlphaValue");
    }

    [Fact]
    public void Who_takes_the_place_of_the_fallen_comes_down_there_whole()
    {
        const float falling = .3f, step = .6f; // There he waits for his next blow.
        Watch(34);
        CharacterHealth fallen = Champion(CharacterUnion.Union_2, default), next = Champion(CharacterUnion.Union_2, default, 1);
        var head = next.characterSkill.mountPointsDic[MountPointType.Head];
        Frames();
        var place = head.Position;
        fallen.Suicide();
        next.characterRenderer.LeapIn(falling);
        Seconds(falling + .1f);
        Assert.InRange(head.Position.Y, place.Y + .5f, place.Y + 5);
        Assert.True(Camera.Main!.WorldToViewport(head.Position).Y < HUDSpace.Ceiling && Camera.Main!.Excess(head.Position, .5f) == 0);
        Seconds(.4f);
        Assert.InRange(Vector3.Distance(head.Position, place), 0, step);
    }

    [Fact]
    public void Those_who_fall_together_lie_beside_each_other()
    {
        var view = Watch(34);
        CharacterHealth[] team = [.. Enumerable.Range(0, 4).Select(i => Champion(CharacterUnion.Union_2, new(i * .2f, 0, -2), i))];
        foreach (var fighter in team)
            fighter.Suicide();
        Seconds(.9f);
        var seen = team.Select(fighter => view.ToLocal(fighter.characterSkill.mountPointsDic[MountPointType.Body].Position)).ToList();
        for (var i = 0; i < seen.Count; i++)
            for (var j = 0; j < i; j++)
                Assert.True(MathF.Abs(seen[i].X - seen[j].X) > 1.2f || MathF.Abs(seen[i].Y - seen[j].Y) > .5f, $"{seen[i]} {seen[j]}");
    }

    [Fact]
    public void A_number_does_not_lie_on_the_eyes_of_a_giant()
    {
        Watch(34);
        CharacterHealth giant = Champion(CharacterUnion.Union_4, default);
        giant.characterRenderer.BodyScale!.LocalScale *= 2.5f;
        Frames();
        var text = new SceneObject("text").Add<HUDText>();
        Assert.Equal(0, HUDSpace.OnLayer(giant.hud!.FeaturesIn(Camera.Main!)).Common(HUDSpace.Reserve(text, giant.hud, new(80, 40), 50)!.Value));
        HUDSpace.Release(text);
    }

    [Fact]
    public void A_number_lies_beside_the_whole_headdress_of_a_neighbour()
    {
        Watch(34);
        CharacterHealth struck = Champion(CharacterUnion.Union_4, default), neighbour = Champion(CharacterUnion.Union_4, new(1.3f, 0), 1);
        var figure = (Figure)neighbour.characterRenderer.MainRenderer!;
        (figure.Look, figure.Detail) = (Engine.Look.Find("fenghou"), 1);
        var mesh = figure.Look!.Mesh(1);
        Frames();
        var (camera, head) = (Camera.Main!, Skeleton.Figure.Find("head"));
        var seen = SeenFighter.Of(neighbour.c, camera)!.Value.Head;
        foreach (ref readonly var vertex in mesh.Vertices)
            if ((int)vertex.FirstNode == head && vertex.Weight == 0)
            {
                const float near = 6;
                var (position, rotation) = figure.NodeAt(head);
                var at = camera.WorldToViewport(figure.Place.ToWorld(position + rotation * (vertex.Position - Skeleton.Figure.Rests[head]) * figure.Look.Height));
                Assert.True(new Rect(seen.X - near, seen.Y - near, seen.Width + 2 * near, seen.Height + 2 * near).Contains(HUDSpace.OnLayer(new(at.X, at.Y, 0, 0)).Center));
            }

        var text = new SceneObject("text").Add<HUDText>();
        var room = HUDSpace.Reserve(text, struck.hud!, new(80, 40), 50)!.Value;
        Assert.Equal(0, room.Common(seen));
        HUDSpace.Release(text);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void The_name_of_a_great_skill_stands_in_the_sky_on_its_casters_side_and_texts_keep_off_it(int side)
    {
        Watch(34);
        var name = new SceneObject("name");
        var room = HUDSpace.LayName(name, new(800, 190), side);
        Assert.True(room.Y > App.Height * (HUDSpace.Ceiling - .5f) && room.Top < App.Height / 2f && room.Center.X * side > 0);
        Assert.True(HUDSpace.HidesThing(room));
        HUDSpace.TakeAway(name);
        Assert.Null(HUDSpace.GreatName);
    }

    [Fact]
    public void In_a_crowd_each_number_stands_at_whom_it_belongs_to_and_on_no_other()
    {
        Watch(34);
        Vector3[] places = [new(0, 0, 1.4f), new(.9f, 0, .7f), new(-1, 0, .6f), default, new(1, 0, -.8f)];
        var crowd = places.Select((place, number) => Champion(number % 2 == 0 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, place, number)).ToList();
        Frames();
        var texts = crowd.ConvertAll(static _ => new SceneObject("text").Add<HUDText>());
        List<Rect> rooms = [];
        for (var i = 0; i < crowd.Count; i++)
        {
            var room = HUDSpace.Reserve(texts[i], crowd[i].hud!, new(120, 44), 50)!.Value;
            var own = SeenFighter.Of(crowd[i].c, Camera.Main!)!.Value.Head;
            Assert.True(MathF.Abs(own.Center.X - room.Center.X) <= (own.Width + room.Width) / 2 + 15 && room.Y < own.Top + 120);
            Assert.DoesNotContain(rooms, room.Overlaps);
            rooms.Add(room);
        }
        texts.ForEach(HUDSpace.Release);
    }

    [Fact]
    public void The_number_of_the_leading_blow_at_a_great_demon_tells_also_what_unseen_ones_have_taken_from_him()
    {
        Watch(34);
        GameUI.UI.HUD.Object.Active = true;
        HitScale.Reset();
        CharacterHealth demon = Champion(CharacterUnion.Union_4, default);
        CharacterHealth[] heroes = [Champion(CharacterUnion.Union_2, new(-2, 0), 1), Champion(CharacterUnion.Union_2, new(2, 0), 2)];
        demon.Object.Add<BossGestures>();
        foreach (var fighter in heroes.Append(demon))
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(.5f);
        for (var blow = 0; blow < 4; blow++)
            demon.Damage(false, 10, false, heroes[blow % 2], true);
        Assert.Null(GameUI.UI.HUD.Object.GetBelow<HUDText>());
        Strike(heroes[0], demon);
        demon.Damage(false, 10, false, heroes[0], true);
        Seconds(BlowWave.Flight * 1.5f);
        Assert.Equal("-50", GameUI.UI.HUD.Object.GetBelow<HUDText>()!.txtHUD.Value);
    }

    [Fact]
    public void A_number_stands_clear_of_the_face_and_the_life_bar_of_the_struck_and_goes_with_him()
    {
        Watch(34);
        GameUI.UI.HUD.Object.Active = true;
        CharacterHealth struck = Champion(CharacterUnion.Union_4, default), other = Champion(CharacterUnion.Union_2, new(-3, 0), 1);
        foreach (var fighter in new[] { struck, other })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        var bar = struck.hud!.InitProgress(struck.characterState.heroInfo!, GameObjectManager.Ins.simpleRedProgHUDPrefab!, false);
        Seconds(.5f);
        LeadingBlow.Fell(other.characterRenderer, struck.characterRenderer); // Of all others only the bars tell.
        struck.hud!.LessHP(50, false, false, false, other);
        var number = GameUI.UI.HUD.Object.GetBelow<HUDText>()!;
        foreach (var place in new[] { 0, 1.5f })
        {
            struck.transform.Position = new(place, 0);
            Seconds(.25f);
            var seen = SeenFighter.Of(struck.c, Camera.Main!)!.Value;
            Assert.False(number.Room.Overlaps(seen.Eyes));
            Assert.False(number.Room.Overlaps(bar.Room!.Value));
            Assert.InRange((number.Room.Center - seen.Head.Center).Length, 0, seen.Head.Height + number.Room.Width);
        }
        Seconds(.6f);
        Assert.Null(GameUI.UI.HUD.Object.GetBelow<HUDText>());
    }

    [Fact]
    public void A_number_makes_way_for_a_face_that_comes_by()
    {
        Watch(34);
        GameUI.UI.HUD.Object.Active = true;
        CharacterHealth struck = Champion(CharacterUnion.Union_4, default), other = Champion(CharacterUnion.Union_2, new(-2, 0, 1), 1);
        foreach (var fighter in new[] { struck, other })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(.5f);
        LeadingBlow.Fell(other.characterRenderer, struck.characterRenderer);
        struck.hud!.LessHP(50, false, false, false, other);
        var number = GameUI.UI.HUD.Object.GetBelow<HUDText>()!;
        for (var x = -2f; x < 2; x += .2f)
        {
            other.transform.Position = new(x, 0, 1);
            Frames();
            foreach (var seen in SeenFighter.All)
                Assert.False(seen.Eyes.Overlaps(number.Room), $"{x}");
        }
    }

    [Theory]
    [InlineData(1.7f)]
    [InlineData(-1.7f)]
    public void A_shot_hits_also_who_is_shown_beside_his_spot(float aside)
    {
        CharacterHealth archer = Champion(CharacterUnion.Union_2, default), target = Champion(CharacterUnion.Union_4, new(0, 0, 5));
        target.characterRenderer.Aside = new(aside, 0);
        var shot = Resources.Load<SceneObject>("skill/shot")!.Get<SkillBase>()!;
        SkillBase.SpawnSkill(shot, new([0], default)
        {
            user = archer, target = target, attackEarning = 1, skillMountPoint = archer.characterSkill.mountPointsDic[MountPointType.RightWeapon],
        }, true);
        Seconds(.5f);
        Assert.True(target.HP < target.HPMax);
    }

    internal static Place Watch(float pitch)
    {
        GameManager.ins.NotInBattle = false;
        var view = new SceneObject("camera") { Tag = "MainCamera" };
        view.Add<Camera>();
        view.Add<QarnCamera>().RotOffset = new(pitch, 0);
        view.Place.Position = new(0, 8, -12);
        view.Place.Angles = new(pitch, 0);
        return view.Place;
    }
}
