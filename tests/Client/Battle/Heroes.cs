using System.Runtime.CompilerServices;
using GameClient;

namespace Tests.Battle;

static class Heroes
{
    /// <summary>Creates a hero with only a race and a level.</summary>
    public static HeroInfo Make(EthincType people, int level)
    {
        var kind = Blank<BaseHeroData>();
        kind.HeroType = people == EthincType.None ? 0 : 64 << (int)people;
        var hero = Blank<HeroInfo>();
        hero.Data = new(0, kind);
        hero.Level = new FixedLevel(level);
        return hero;
    }

    public static SkillInfo Skill()
    {
        var skill = Blank<SkillInfo>();
        skill.Data = SkillData.CreateDefault();
        return skill;
    }

    static T Blank<T>() => (T)RuntimeHelpers.GetUninitializedObject(typeof(T));

    sealed class FixedLevel(int level) : HeroLevel(level, 0)
    {
        public override int MaxLevel => 100;
        public override int GetExpByLevel(int level) => level;
    }
}
