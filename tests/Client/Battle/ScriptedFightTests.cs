/*
 * Checks what scripts can do to a fighter and his skills through GameLuaInterface, and how the
 * tutorial mode protects a fighter and counts its stars. Some tests hand a fighter to Lua as a
 * global and execute script text through Run, while others call the interface directly. Errors are
 * compared by their exact text, which TakeError returns.
 */
using Game;
using GameClient;

namespace Tests.Battle;

public class ScriptedFightTests : SkillTest
{
    [Fact]
    public void Scripts_set_a_fighter_s_life_and_keep_him_alive()
    {
        var (hero, enemy) = (Fighter(CharacterUnion.Union_2, life: 300), Fighter(CharacterUnion.Union_4));
        // Scripts know the fighter only by this global, so it is set before the first Run.
        LuaApp.Ins.Init().Global!["hero"] = hero;
        Run("Game.GameLuaInterface.SetHeroHp(hero, 500)");
        // A higher limit doesn't heal: life stays at 300 while the maximum becomes 500.
        Assert.Equal((300, 500), (hero.HP, hero.HPMax));
        Run("Game.GameLuaInterface.SetHeroHp(hero, 100) Game.GameLuaInterface.MakeHeroNotDie(hero, true)");
        hero.Damage(false, 400, false, enemy, true);
        // A hit of 400 on 100 life would kill. The protection leaves him 10 instead.
        Assert.Equal((10, true), (hero.HP, hero.isAlive));
        Run("Game.GameLuaInterface.MakeHeroNotDie(hero, false)");
        hero.Damage(false, 400, false, enemy, true);
        Assert.False(hero.isAlive);

        Run("return Game.GameLuaInterface.GetHeroIndex(77)");
        Assert.Equal("没有对应的英雄 ID：77", TakeError());
    }

    [Fact]
    public void Scripts_change_how_far_a_skill_reaches_and_let_the_next_one_strike_a_share_of_life()
    {
        var area = Skill("<SkillAffectOverlapAlive Radius='3'/>");
        hero.characterSkill.skillSlots = [new() { skillObject = area }];
        // The interface finds its fighter by place in HeroList and his skill by slot, so both
        // zeros below need this entry.
        Hero.HeroList[0] = Hero.currentControledHero = hero.Object.Add<Hero>();

        GameLuaInterface.SetHeroSkillRange(0, 0, 8);
        Assert.Equal(8, area.Object.Get<SkillAffectOverlapAlive>()!.Radius);
        GameLuaInterface.ResetHeroSKillRange(0, 0);
        Assert.Equal(3, area.Object.Get<SkillAffectOverlapAlive>()!.Radius);
        GameLuaInterface.CloseRepel(0, 0);
        Assert.Equal("不存在[ SkillBuffRepel ] 组件", TakeError());

        GameLuaInterface.RegisterSkillAction(0, 0, .5f);
        var cast = Cast(area);
        // The hook is called by hand, as a spawned skill would do. It takes the share of .5 and
        // then removes itself, so later skills strike normally.
        hero.characterSkill.OnSkillSpawned!(cast);
        Assert.Equal(500, enemy.HP);
        Assert.Null(hero.characterSkill.OnSkillSpawned);
    }

    [Theory]
    [InlineData(50, 50)]
    [InlineData(51, 100)]
    [InlineData(400, 100)]
    public void The_tutorial_gives_back_a_hit_that_leaves_less_than_half_of_the_life(float damage, float left)
    {
        var guarded = Fighter(CharacterUnion.Union_2);
        var mode = new GameModeTutorial();
        mode.MakeHeroNotDie(guarded, true);
        // With a life of 100, a hit of 50 leaves exactly half and stands. A hit of 51 would leave
        // 49, so life goes back to 100.
        guarded.Damage(false, damage, false, enemy, true);
        Assert.Equal(left, guarded.HP);

        mode.MakeHeroNotDie(guarded, false);
        guarded.Damage(false, 400, false, enemy, true);
        Assert.False(guarded.isAlive);
    }

    [Fact]
    public void A_tutorial_fight_has_no_time_limit_and_loses_a_star_with_a_death()
    {
        var manager = GameManager.ins;
        Client.Game.Mode = GameMode.Tutorial;
        // None is passed here, yet the tutorial is chosen, because Client.Game.Mode says so.
        var mode = Assert.IsType<GameModeTutorial>(manager.gameModeBase = GameModeBase.ChooseGameMode(manager, GameMode.None));
        manager.AreaTime = .1f;
        mode.OnModeStart();
        // This is ten times the AreaTime, and still the game must not be over.
        Seconds(1);
        mode.OnHeroDead(hero, enemy);
        Assert.Equal((false, 2, false), (manager.gameIsOver, mode._levelStar, mode._notHurt));
    }

    static void Run(string script) => LuaApp.Ins.DoString(script, "test");
}
