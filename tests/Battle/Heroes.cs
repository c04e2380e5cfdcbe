/*
 * Makes bare heroes for battle tests, with just a people and a level.
 */
using System.Runtime.CompilerServices;
using GameClient;

namespace Tests.Battle;

static class Heroes
{
    /// <summary>A hero of whom nothing is known but this.</summary>
    public static HeroInfo Make(EthincType people, int level)
    {
        // No constructor or field initialiser runs, so what is not set below stays null or zero.
        var hero = (HeroInfo)RuntimeHelpers.GetUninitializedObject(typeof(HeroInfo));
        hero.Data = new() { Ethnic = people, Data = new() };
        hero.Level = new FixedLevel(level);
        return hero;
    }

    sealed class FixedLevel(int level) : LevelModel(level, 0)
    {
        public override int MaxLevel => 100;
        public override int GetExpByLevel(int level) => level;
    }
}
