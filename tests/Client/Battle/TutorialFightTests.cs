/*
 * Drives the tutorial mode through Lua scripts and direct calls, then checks heroes, camera, stage
 * and names. The constructor starts the game, keeps the running mode in a field, hands it to Lua
 * as a global and fills hero slots 0 to 2. The tests give their orders, let game time pass with
 * Seconds or Frames, and read the outcome, since marches and blows take time. Dispose ends Lua
 * before the base class clears up.
 */
using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>Runs the operations that the shipped prologue does not use, from Lua and on its terrace.</summary>
public sealed class TutorialFightTests : SignedInTest
{
    const int King = 8007, Phoenix = 8005, Sword = 8003;

    readonly GameModeTutorial mode;

    public TutorialFightTests()
    {
        var team = new TeamInfo();
        team.SetHeros([Info(King), Info(Phoenix), Info(Sword)]);
        // Mode, map and team are set before the start call, and the mode instance is read only
        // after a second of game time.
        Client.Game.Mode = GameMode.Tutorial;
        Client.Game.MapInfo = new HelpMapInfo(Client.Campaign.GetNowHookCampaign()!.Data);
        Client.Game.GameInfo.Team = team;
        Client.Game.StartTutorialGame("Prologue");
        Seconds(1);
        mode = GameModeTutorial.Ins!;
        LuaApp.Ins.Init().Global!["mode"] = mode;
        mode.PreloadHeros([.. team.Heros.OfType<HeroInfo>().Select(hero => hero.Data.Data.Prefab)]);
        // Slots 0 and 2 are created directly, at (0, 0, 2) and (2, 0, -2), from the prefabs
        // preloaded above; slot 1 goes through the mode's own CreateHero.
        foreach (var slot in (int[])[0, 2])
        {
            var info = team.Heros[slot]!;
            Hero.CreateHero(CharacterManager.Ins.InsCharacterFromPreload(info.Data.Data.Prefab, new(slot, 0, 2 - 2 * slot), Quaternion.Identity), info, slot);
        }
        mode.CreateHero(team.Heros[1]!, new(-2, 0, 0), Vector3.Zero);
        Seconds(3);
    }

    static HeroInfo Info(int id) => new(id, 1, 0, 60, 0, 0, 0, 1, null);
    static Hero InSlot(int slot) => Hero.HeroList[slot]!;
    static object? Run(string script) => LuaApp.Ins.DoString(script, "test");

    [Fact]
    public void The_team_marches_behind_the_hero_whom_the_camera_follows()
    {
        Run($"mode:SetMoveCameraAngle() mode:SetTarget({Phoenix}) mode:SetControlTarget({Phoenix}) mode:HideHero() mode:ChangeMoveSpeed(4.5)");
        // After HideHero the controlled Phoenix is inactive; once movement is allowed, five
        // seconds must bring the hero back.
        Assert.Equal((true, false), (InSlot(1).isControled, InSlot(1).Object.Active));
        Run("mode.allowHeroMove = true");
        Seconds(5);
        Assert.True(InSlot(1).Object.Active);
        // King was put down at z 2 and must come within half a unit of z -1.5, so a team that
        // stays put fails.
        Assert.True(Vector3.Distance(InSlot(0).transform.Position, new(0, 0, -1.5f)) < .5f, $"{InSlot(0).transform.Position}");

        Run($"mode.allowHeroMove = false mode:MoveHeroToPos({Phoenix}, Engine.Vector3(2, 0, 3))");
        Frames(3);
        Assert.Equal(true, Run($"return mode:IsCharacterStateRun({Phoenix})"));
        Run($"mode:ShowIdleAnima({Phoenix}) mode:SetCameraAngle() mode:SeDefaulttCameraAngle() mode:SetPlayCameraAngle() mode:ClearAllRunes()");
        Seconds(1);
        Assert.Equal(10, QarnCamera.Instance.Height);
    }

    [Fact]
    public void A_script_starts_an_attack_and_control_passes_on_with_a_death()
    {
        Run("mode:RegisterSpawnEffect(true)");
        var def = new EnemyDef(Info(9008));
        mode.PreloadHeros([def.HeroInfo!.Data.Data.Prefab]);
        var god = Enemy.CreateEnemy(new(0, 0, 3), Quaternion.Identity, def)!;
        god.ActiveSelf();
        // The battle flag is switched before the script orders the attack; the HP lost five
        // seconds later shows that the order had an effect.
        GameManager.ins.NotInBattle = false;
        Run("mode:RegisterSpawnEffect(false) mode:DealWithBoss() mode:ClearCDTime() mode:AttackTarget()");
        Run("mode:CloseBossSkill(Game.Hero.HeroList[1], 0, false)");
        Seconds(5);
        Assert.True(god.characterHealth.HP < god.characterHealth.HPMax);

        var king = InSlot(0);
        // The largest float serves as a deadly blow whatever HP King has. The test then reports
        // the death to the mode itself, and slot 1 must end up in control.
        king.characterHealth.Damage(false, float.MaxValue, false, god, true);
        mode.OnHeroDead(king, god);
        Assert.True(InSlot(1).isControled);
    }

    [Fact]
    public void A_script_says_whom_one_sees_where_and_who_strikes()
    {
        var (king, sword, stage) = (InSlot(0), InSlot(2), StageScript.Ins);
        LuaApp.Ins.Global!["king"] = king;
        Run("Game.StageScript.instance:Show('Fight') Game.StageScript.instance:Put(king, 'Post1')");
        Frames(2);
        // King has been put on a mark and is shown; Sword has not and stays hidden.
        Assert.Equal((true, false), (king.characterRenderer.Shown!.Object.Active, sword.characterRenderer.Shown!.Object.Active));
        Assert.InRange(Vector3.Distance(king.characterRenderer.Standing, stage.Mark("Post1").Position), 0, .3f);

        stage.Put(sword, "Post3");
        // HeroList keeps its zero-based index in Lua, so 2 is Sword.
        Run("Game.StageScript.instance:Strike({ king }, Game.Hero.HeroList[2], 1)");
        Assert.False(stage.HasLanded);
        Seconds(.6f);
        Assert.Equal((true, false), (stage.HasLanded, stage.IsOver));
        Seconds(1);
        Assert.True(stage.IsOver);
    }

    [Fact]
    public void Several_who_strike_together_leap_in_side_by_side_also_who_throws_when_alone()
    {
        var (king, phoenix, sword, stage) = (InSlot(0), InSlot(1), InSlot(2), StageScript.Ins);
        stage.Show("Fight");
        stage.Put(king, "Post4");
        stage.Put(phoenix, "Post5");
        stage.Put(sword, "God");
        Frames(2);
        stage.Strike([phoenix, king], sword, 1);
        // Stops at the landing, so that the places are read at that moment; the limit of 60 rounds
        // keeps a strike that never lands from hanging the test.
        for (var i = 0; i < 60 && !stage.HasLanded; i++)
            Frames();
        var (left, right, struck) = (king.characterRenderer.Standing, phoenix.characterRenderer.Standing, sword.characterRenderer.Standing);
        // The difference is signed: King, though named second in the strike, must stand at the
        // smaller X.
        Assert.InRange(right.X - left.X, .9f, 4);
        Assert.True(Vector3.Distance(left, struck) < 3 && Vector3.Distance(right, struck) < 3, $"{left} {right} {struck}");
    }

    [Fact]
    public void A_script_names_who_stands_free()
    {
        InSlot(0).characterHealth.hud!.ShowNameBelow("萧承晖", GameUI.UI.Dialog.Place);
        Seconds(1);
        Assert.Equal(1, GameUI.UI.Dialog.Place.Object.GetBelow<HUDName>()!.Group.Alpha);
    }

    [Fact]
    public void The_ring_spreads_from_the_place_that_carries_it()
    {
        var spot = new SceneObject().Place;
        // A place away from the origin, since a ring that ignored its carrier could pass at the
        // origin by chance.
        spot.Position = new(3, 2, 0);
        spot.Object.Add<GameUI.HelpCircleShow>();
        Seconds(1);
        Assert.Equal(spot.Position, spot.Object.GetBelow<Particles>()!.Place.Position);
    }

    public override void Dispose()
    {
        LuaApp.Ins.Destroy();
        base.Dispose();
    }
}
