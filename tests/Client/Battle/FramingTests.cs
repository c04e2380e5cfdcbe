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

    [Fact]
    public void The_head_of_who_stands_behind_shows_over_the_one_before_him()
    {
        var view = Watch(42);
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
}
