using Game;

namespace Tests.Battle;

public class LeadingBlowTests : BattleTest
{
    [Fact]
    public void One_pair_after_another_has_the_middle_until_a_great_skill_ends_all_blows_that_have_not_landed()
    {
        var view = new SceneObject("camera") { Tag = "MainCamera" };
        view.Add<Camera>();
        view.Add<Crowd>();
        view.Add<Formation>();
        (view.Place.Position, view.Place.Angles) = (new(0, 12, -11), new(48, 0));
        var stage = new SceneObject("stage", view.Place) { Active = false };
        var light = stage.Add<HighLightCamera>();
        light._thisCamera = stage.Add<Camera>();
        stage.Active = true;
        new SceneObject().Add<ArenaSpawn>();
        (GameManager.ins.IsShow, GameManager.ins.NotInBattle) = (true, false);
        var all = Enumerable.Range(0, 6).Select(i => Champion(i < 3 ? CharacterUnion.Union_2 : CharacterUnion.Union_4, new(i % 3 - 1, 0, i / 3 * 2 - 1), i % 3)).ToList();
        foreach (var fighter in all)
            (fighter.characterAi.Active, fighter.characterAttack.Active, fighter.characterControl.agent.Radius) = (false, false, 0);
        foreach (var fighter in all) // Not all strike at once.
        {
            Seconds(.35f);
            fighter.characterAttack.Active = true;
        }

        List<double> landed = [];
        for (var i = 0; i < 900; i++)
        {
            Frames();
            all.ForEach(static fighter => fighter.HP = fighter.HPMax);
            var seen = Seen();
            Assert.All(seen, static blow => Assert.Equal((blow, blow), (LeadingBlow.Of(blow.Striker), LeadingBlow.Of(blow.Struck))));
            Assert.InRange(seen.Count, 0, 2);
            landed.AddRange(seen.Where(static blow => blow.HasLanded).Select(static blow => blow.LandsAt).Except(landed));
        }
        Assert.True(landed.Count > 8, $"{landed.Count}");
        Assert.All(landed.Zip(landed.Skip(1)), static two => Assert.True(two.Second - two.First > Exchange.Stays, $"{two}"));

        while (Seen() is var seen && !(seen.Exists(static blow => blow.HasLanded) && seen.Exists(static blow => blow.IsRaised)))
            Frames();
        var last = Seen();
        light.HighLight(all.First(static fighter => !LeadingBlow.Shows(fighter.characterRenderer)));
        Assert.All(last, static blow => Assert.NotEqual(blow.HasLanded, blow.IsOver));

        List<Exchange> Seen() => [.. all.Select(static fighter => LeadingBlow.Of(fighter.characterRenderer)).OfType<Exchange>().Distinct()];
    }

    [Fact]
    public void Between_two_teams_a_hit_that_came_too_soon_to_step_out_for_is_dealt_where_all_see_it_unless_its_victim_stands_in_another()
    {
        new SceneObject().Add<ArenaSpawn>();
        (GameManager.ins.IsShow, GameManager.ins.NotInBattle) = (true, false);
        CharacterCom first = Champion(CharacterUnion.Union_2, new(-1, 0, 0), 0), second = Champion(CharacterUnion.Union_2, new(1, 0, 0), 1),
            victim = Champion(CharacterUnion.Union_4, new(0, 0, 2), 2);
        foreach (var fighter in new[] { first, second, victim })
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        Seconds(1);
        Hit(first);
        Frames(2);
        var blow = LeadingBlow.Of(first.characterRenderer);
        Assert.Equal((victim.characterRenderer, true), (blow?.Struck, blow!.IsRaised));
        Hit(second);
        Seconds(1);
        Assert.True(blow.HasLanded);
        Assert.Null(LeadingBlow.Of(second.characterRenderer));

        void Hit(CharacterCom by) => victim.characterHealth.Damage(false, victim.characterHealth.HP / 20, false, by, true);
    }

    [Fact]
    public void Who_evades_the_blow_that_all_watch_is_not_seen_struck()
    {
        (GameManager.ins.IsShow, GameManager.ins.NotInBattle) = (true, false);
        var striker = Champion(CharacterUnion.Union_2, default, 0).characterRenderer;
        var struck = Champion(CharacterUnion.Union_4, new(0, 0, 1.5f), 1).characterRenderer;
        Frames(2);
        var blow = LeadingBlow.New(striker, struck);
        blow.Land();
        LeadingBlow.Begin(blow);
        struck.ThrowBack(struck.WayFrom(striker), force: 1, stays: 1);
        Assert.True(LeadingBlow.Holds(struck));

        struck.HopAside(striker);
        Frames(2);
        Assert.False(LeadingBlow.Shows(struck));
        Assert.Equal(0, ((Figure)struck.MainRenderer!).Risen);
    }
}
