/*
 * Casts skills built from a single SkillAffect element and compares the names of those it affected
 * with what is expected. The constructor adds a friend, a weak enemy and a dead one to the
 * inherited hero and enemy. Reading Affected() also empties its record, so a call whose result is
 * dropped only clears what came before.
 */
using Game;

namespace Tests.Battle;

public class TargetTests : SkillTest
{
    readonly CharacterHealth friend, weak, dead;

    public TargetTests()
    {
        (friend, weak, dead) = (Named("friend", Fighter(Heroes)), Named("weak", Fighter(Enemies)), Named("dead", Fighter(Enemies)));
        (friend.HP, weak.HP, enemy.HP) = (30, 50, 100); // The enemy has more left than the weak one, but a smaller share.
        dead.Suicide();
    }

    /// <summary>Whom a part affects within a second.</summary>
    [Theory]
    [InlineData("TargetAtSpawn", "enemy")]
    [InlineData("TargetDelay delayTime='.5'", "enemy")]
    [InlineData("TargetDelay delayTime='1.5'", "")]
    [InlineData("TargetInterval interval='.25' during='.9'", "enemy enemy enemy")]
    [InlineData("TargetInterval delayTime='.45' interval='.1' during='.25'", "enemy enemy")]
    [InlineData("TargetTeamDelay", "enemy weak")]
    [InlineData("TargetTeamDelay delayTime='.5'", "enemy weak")]
    [InlineData("LowestHealthEnemyDelay", "weak")]
    [InlineData("LowestPctHealthEnemyDelay delayTime='.2'", "enemy")]
    [InlineData("LowestPctHealthTeamDelay", "friend")]
    [InlineData("TeamAtSpawned", "hero friend")]
    [InlineData("TeamAtSpawned AffectType='MinHp'", "friend")]
    [InlineData("TeamAtSpawned AffectType='ExceptSelf'", "friend")]
    [InlineData("TeamAtSpawned AffectType='ExceptSelf' IncludeSelfByArg='true' Arg='arg 0' ArgValue='2'", "hero friend")]
    [InlineData("TeamDelay AffectType='ExceptSelf' DelayTime='.5' Passive='true'", "friend")]
    [InlineData("TeamArgDelay DelayTime='arg 0'", "")]
    [InlineData("AllCharacterDelay Delay='.5'", "enemy weak")]
    [InlineData("AllCharacterInterval Interval='.4' During='.9'", "enemy weak enemy weak")]
    public void Each_part_chooses_its_own(string part, string expected)
    {
        // The row completes the element's name and may add attributes: "TargetDelay
        // delayTime='.5'" becomes SkillAffectTargetDelay with that delay.
        var template = Skill($"<SkillAffect{part} />");
        // The second use of the same template must give the same names, so nothing may linger from
        // the first.
        for (var use = 0; use < 2; use++)
        {
            // The 2 is what 'arg 0' reads: it equals ArgValue='2', and as a delay it outlasts the
            // second that is watched.
            var skill = Cast(template, null, null, 2);
            Seconds(1);
            Assert.Equal(expected, Affected());
            skill.Despawn();
        }
    }

    [Fact]
    public void Chance_finds_every_enemy_but_wastes_itself_on_the_dead()
    {
        var template = Skill("<SkillAffectRandomEnemyInterval Interval='0' During='9'/>");
        var skill = Cast(template);
        Frames(60);
        var names = Affected().Split(' ');
        Assert.Equal(["enemy", "weak"], names.Distinct().Order());
        // With a choice in each of 60 frames, a third falls on the dead enemy and about 40 reach
        // the living.
        Assert.InRange(names.Length, 30, 50);
        Assert.Equal(names[^1], skill.skillInfo.target!.Object.Name);
    }

    [Fact]
    public void Who_comes_later_is_affected_as_long_as_the_skill_lasts()
    {
        var skill = Cast(Skill("<SkillAffectAllCharacterDelay/>"));
        Frames(2);
        Affected();
        GameEvent.Ins.OnCharacterSpawn(CharacterKind.Enemy, Named("late", Fighter(Enemies)));
        GameEvent.Ins.OnCharacterSpawn(CharacterKind.Hero, friend);
        skill.Despawn();
        // The skill is gone by now, so this arrival must add no name; the friend before it came as
        // a hero and adds none either.
        GameEvent.Ins.OnCharacterSpawn(CharacterKind.Enemy, weak);
        Assert.Equal("late", Affected());
    }

    [Theory]
    [InlineData(0, "enemy weak", "")]
    [InlineData(1, "", "enemy weak")]
    public void Death_strikes_back_once(float delay, string atOnce, string later)
    {
        var template = Skill($"<SkillAffectTargetTeamWhenUserDied delayTime='{delay}'/>");
        // This use ends before the death. If it still reacted, the names would come twice.
        Cast(template).Despawn();
        hero.characterSkill.currentSkills.Add(Cast(template));
        hero.Suicide();
        Assert.Equal(atOnce, Affected());
        Seconds(1.1f);
        Assert.Equal(later, Affected());
    }
}
