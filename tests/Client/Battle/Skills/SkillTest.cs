using Game;

namespace Tests.Battle;

/// <summary>The base for skill tests: a hero who always hits, a passive enemy and short inline templates.</summary>
public abstract class SkillTest : BattleTest
{
    protected const CharacterUnion Heroes = CharacterUnion.Union_2, Enemies = CharacterUnion.Union_4;

    protected readonly CharacterHealth hero, enemy;

    protected SkillTest()
    {
        Template.AddClasses(typeof(SkillWitness).Assembly);
        SkillWitness.Seen.Clear();
        (hero, enemy) = (Named("hero", Fighter(Heroes)), Named("enemy", Fighter(Enemies, new(3, 0), 1000)));
    }

    protected static CharacterHealth Named(string name, CharacterHealth fighter)
    {
        fighter.Object.Name = name;
        fighter.originHPMax = fighter.HPMax;
        fighter.characterAttack.Hit = fighter.characterAttack.OriginHit = 1000;
        return fighter;
    }

    /// <summary>Returns the fighters that skills have affected at index 0, in order, and clears the list.</summary>
    protected static string Affected()
    {
        var names = string.Join(' ', SkillWitness.Seen);
        SkillWitness.Seen.Clear();
        return names;
    }

    /// <summary>A skill with these parts: <c>&lt;SkillDamageSimple damagePower="arg 0"/&gt;</c>.</summary>
    protected static SkillBase Skill(string parts, string attributes = "affectUnionType='Enemy'") =>
        Template.Read($"<SkillBase name='skill' {attributes}><also><SkillWitness/>{parts}</also></SkillBase>", "skill.xml").Get<SkillBase>()!;

    /// <summary>The hero uses it on the enemy, unless the test says otherwise.</summary>
    protected SkillBase Cast(SkillBase template, CharacterCom? user = null, CharacterCom? target = null, params float?[] args) =>
        SkillBase.SpawnSkill(template, new Game.SkillInfo(args, default) { user = user ? user : hero, target = target ? target : enemy }, true);
}
