/*
 * Tests single parts of skills, each written as XML into a template and cast by the hero. Many
 * parts act only when their skill affects somebody, so the tests call Affect themselves or add a
 * part that does it at the spawn. Others hang on to events of their user, such as being hurt or
 * dying, and have to let go at Despawn, because the same copy is used again. Several tests
 * therefore cast and despawn before the use they really look at.
 */
using Game;

namespace Tests.Battle;

public class SkillPartTests : SkillTest
{
    /// <summary>
    /// It hits its target at the moment it spawns, so Affected shows at once which target the sub
    /// skill was given.
    /// </summary>
    static SkillBase Sub(string at) => Skill("<SkillAffectTargetAtSpawn/>", $"affectUnionType='Enemy' skillSpawnInfo='{at} None'");

    [Fact]
    public void Other_skills_follow_from_a_hit()
    {
        var other = Named("other", Fighter(Enemies, new(9, 0)));
        var template = Skill("""
            <SkillSpawnSubSkillAtTarget AcceptIndex='AffectIndex_2' SubSkill='skill/hit'/>
            <SkillSpawnSubSkillAtNewMpWithTarget AcceptIndex='AffectIndex_3' NewMp='Head' SubSkill='skill/hit'/>
            """);
        // The template made here takes the place of the one named in the XML.
        template.Object.Get<SkillSpawnSubSkillAtTarget>()!.SubSkill = Sub("MountPoint");
        template.Object.Get<SkillSpawnSubSkillAtNewMpWithTarget>()!.SubSkill = Sub("MountPoint");
        var skill = Cast(template);
        skill.Affect(SkillAffectIndex.AffectIndex_2, other);
        var sub = Scenes.FindAll<SkillBase>().Single(found => found != skill);
        // The sub skill begins where the other one was hit, at (9, 0, 0), but keeps the target of
        // the first skill, the enemy. The part for index 3 passes on the one who was hit instead.
        Assert.Equal(("enemy", new Vector3(9, 0)), (Affected(), sub.Place.Position));
        skill.Affect(SkillAffectIndex.AffectIndex_3, other);
        Assert.Equal("other", Affected());
    }

    [Fact]
    public void A_ready_skill_brings_its_user_back_once()
    {
        hero.characterSkill.skillSlots = [new() { clientInfo = Battle.Heroes.Skill(), unlocked = true }];
        var template = Skill("<SkillRespawnPassive Pct='20' value='5' skillAnimationIndex='0'/>");
        // A use that has already ended comes first, so a handler it left behind would show in the
        // single rescue below.
        Cast(template).Despawn();
        Cast(template);
        hero.characterSkill.silent = true; // The cast itself is not under test here.
        hero.Damage(false, 1000, false, enemy, false);
        // The rescue gives 20 % of a full life of 100 and 5 more, which is 25.
        Assert.Equal((25, true), (hero.HP, hero.isAlive));
        hero.Damage(false, 1000, false, enemy, false);
        Assert.Equal(25, hero.HP);
        // The one rescue is spent, so this blow, with true as its last argument, kills.
        hero.Damage(false, 1000, false, enemy, true);
        Assert.False(hero.isAlive);
    }

    [Fact]
    public void Some_skills_sleep_until_their_user_dies()
    {
        var template = Skill("<SkillActiveOnUserDeath/><SkillAffectAllCharacterDelay/>");
        var skill = Cast(template);
        skill.skillInfo.isPassive = true;
        // Marked as passive and entered by hand, the skill belongs to those its user carries until
        // it ends, and the list must be empty once it has.
        hero.characterSkill.currentSkills.Add(skill);
        Seconds(1);
        Assert.Equal("", Affected());
        hero.Suicide();
        Seconds(1);
        Assert.Equal("enemy", Affected());
        Seconds(4.1f);
        Assert.Equal((false, 0), (skill.Object.Active, hero.characterSkill.currentSkills.Count));

        // The copy forgets its first user.
        Cast(template, Named("second", Fighter(Heroes)));
        // The first user is dead, so a copy that still looked at him would wake at once. It has to
        // sleep until the second one dies.
        Assert.False(skill.Object.Active);
    }

    [Theory]
    [InlineData(0, 40, 99)]
    [InlineData(99, 100, 100)]
    [InlineData(50, 45, 80)]
    public void A_deadly_hit_may_do_nothing(float rate, int least, int most)
    {
        var skill = Cast(Skill($"<SkillImmunityWhenPreDeathHaveAChance Rate='{rate}'/>"));
        skill.Affect(default, enemy);
        var saved = 0;
        for (var i = 0; i < 100; i++)
        {
            // Each round starts from 100 life and deals exactly 100, so a hero still at 100 was
            // spared the whole blow.
            hero.HP = 100;
            hero.doPreDeath = () => true;
            hero.Damage(false, 100, false, enemy, true);
            saved += hero.HP == 100 ? 1 : 0;
        }
        Assert.InRange(saved, rate == 0 ? 0 : least, rate == 0 ? 5 : most);
        // From full life a blow of 60 isn't deadly, so the part must let it through.
        hero.Damage(false, 60, false, enemy, true);
        Assert.NotEqual(100, hero.HP);
    }

    /// <summary>Passive skills are spawned anew whenever their hero grows.</summary>
    [Theory]
    [InlineData("SkillImmunityWhenPreDeathHaveAChance Rate='100'")]
    [InlineData("SkillSpawnedSkillOnDeath Skill='skill/hit'")]
    [InlineData("SkillVampireBySufferDamageWhenCritical Pct='50'")]
    public void Passive_parts_act_once_however_often_they_were_spawned(string part)
    {
        var template = Skill($"<SkillAffectUserAtSpawned/><{part}/>");
        var before = Listeners();
        for (var i = 0; i < 3; i++)
            Cast(template).Despawn();
        // Three uses have come and gone, and each must have taken its handler with it.
        Assert.Equal(before, Listeners());
        Cast(template);
        Assert.Equal(before + 1, Listeners());

        // Summing over the three events lets one count serve all the parts, whichever event a part
        // listens to. An event without handlers is null and counts as 0.
        int Listeners() => new Delegate?[] { hero.onBeforeHurt, hero.doDeath, hero.doHurt }.Sum(of => of?.GetInvocationList().Length ?? 0);
    }

    [Fact]
    public void A_late_cure_comes_even_if_its_skill_has_ended()
    {
        hero.HP = 10;
        var template = Skill("<SkillAffectTeamDelay DelayTime='.4'/><SkillCureBaseOnHp power='20'/>");
        // The skill is gone before the delay of .4 seconds is over, yet the cure of 20 still comes
        // and lifts 10 to 30.
        Cast(template).Despawn();
        Seconds(.5f);
        Assert.Equal(30, hero.HP, .01f);
        Cast(template).Despawn();
        Cast(template);
        Seconds(.5f);
        // Two uses of one copy within the delay cure only once: 30 becomes 50 and not 70.
        Assert.Equal(50, hero.HP, .01f);
    }

    [Fact]
    public void Slots_and_targets_obey()
    {
        // Slots 1 and 2 are looked at below, so there have to be three.
        hero.characterSkill.skillSlots = [new(), new(), new()];
        hero.characterAttack.Hatred = new(hero.characterAttack);
        var skill = Cast(Skill("""
            <SkillHaveUseCountLimit SkillIndex='1' Count='2'/><SkillCDReseter/><SkillSetAttackTarget/>
            <SkillSwitchWithAChance Rate='101' SkillCompents='#skill'/>
            """));
        skill.Affect(default, enemy);
        Assert.False(hero.characterSkill.skillSlots[1].NoMoreChance);
        skill.Affect(default, enemy);
        // With a Count of 2, the first use leaves a chance and the second takes the last one.
        Assert.True(hero.characterSkill.skillSlots[1].NoMoreChance);
        Assert.Equal(1e8f, hero.characterSkill.skillSlots[2].currentCD);
        Assert.Same(enemy.Object, hero.characterAttack.attackTarget!.Object);
        Assert.Equal(1.5f, hero.characterAttack.Hatred.HatredDict[enemy]);
        // The Rate of 101 is above a full hundred, so luck has no say in whether the witness is
        // switched on.
        Assert.True(skill.Object.Get<SkillWitness>()!.Enable);
    }
}
