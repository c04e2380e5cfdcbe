/*
 * Calls the battle functions that scripts use through Lua and checks their effect on a real
 * fighter.
 */
using Game;
using GameClient;

namespace Tests.Battle;

public class ScriptedFightTests : BattleTest
{
    [Fact]
    public void Scripts_set_a_fighter_s_life_and_keep_him_alive()
    {
        var (hero, enemy) = (Fighter(CharacterUnion.Union_2, life: 300), Fighter(CharacterUnion.Union_4));
        // Scripts reach the fighter through this global, so it must be set before the first Run.
        LuaApp.Ins.Init().Global!["hero"] = hero;
        Run("Game.GameLuaInterface.SetHeroHp(hero, 500)");
        // Raising the maximum to 500 leaves his life at 300.
        Assert.Equal((300, 500), (hero.HP, hero.HPMax));
        Run("Game.GameLuaInterface.SetHeroHp(hero, 100) Game.GameLuaInterface.MakeHeroNotDie(hero, true)");
        hero.Damage(false, 400, false, enemy, true);
        // The hit of 400 leaves him 10 life; the same hit kills him below, once the protection is
        // off.
        Assert.Equal((10, true), (hero.HP, hero.isAlive));
        Run("Game.GameLuaInterface.MakeHeroNotDie(hero, false)");
        hero.Damage(false, 400, false, enemy, true);
        Assert.False(hero.isAlive);

        Run("return Game.GameLuaInterface.GetHeroIndex(77)");
        Assert.Equal("没有对应的英雄 ID：77", TakeError());
    }

    static void Run(string script) => LuaApp.Ins.DoString(script, "test");
}
