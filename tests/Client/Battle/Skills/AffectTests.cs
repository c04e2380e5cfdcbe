/*
 * Casts skills built from short markup and checks which fighters their parts affect, and when. The
 * constructor adds three named targets to the hero and enemy of SkillTest, and Affected returns
 * the names gathered since it was last read. Reading empties the record, so each check covers only
 * the time since the one before. Expected names depend on the exact places, skin radii and times
 * used here, and a change to one of them shifts many cases.
 */
using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>Tests the parts that trigger on their user's events or affect nearby fighters.</summary>
public class AffectTests : SkillTest
{
    readonly CharacterHealth near, strong, thing;

    public AffectTests()
    {
        // The user looks along z. The enemy stands three units to his right.
        near = Named("near", Fighter(Enemies, new(0, 0, 1.5f)));
        // He stands about 2.15 away and 21.8 degrees to the side. A sector of 43 degrees reaches
        // 21.5 to either side and misses him, while one of 44 reaches 22 and includes him.
        strong = Named("strong", Fighter(Enemies, new(.8f, 0, 2), 500));
        thing = Named("thing", Fighter(Enemies, new(0, 0, -1)));
        // The tag makes him a thing that can be destroyed. Plain overlaps affect him, but choices
        // such as the nearest pass him over, so near at 1.5 wins although the thing stands at 1.
        thing.Object.Tag = LayerManager.ins.DestructibleThing;
        // The skin counts towards the reach: strong is 2.15 away, yet a sphere of radius 2 touches
        // him because only 1.65 lies between.
        near.skinRadius = strong.skinRadius = enemy.skinRadius = thing.skinRadius = .5f;
    }

    /// <summary>
    /// Checks whom a part affects within a second, while the user attacks and is hit every half second and then dies.
    /// </summary>
    [Theory]
    [InlineData("UserAtSpawned", "hero")]
    [InlineData("UserDelay _delay='.5'", "hero")]
    [InlineData("UserDelay _delay='1.5'", "")]
    [InlineData("UserOnArenaAtSpawned", "")]
    [InlineData("UserOnAttackAtSpawned rate='99'", "hero hero")]
    [InlineData("UserOnAttackAtSpawned rate='-1'", "")]
    [InlineData("UserOnAttackDelay rate='99' _delay='.7'", "hero")]
    [InlineData("MurdererAtSpawned", "enemy enemy")]
    [InlineData("MurdererDelay _delay='.7'", "enemy")]
    [InlineData("UserOnHurtAtSpawned rate='99'", "enemy enemy")]
    [InlineData("UserOnHurtDelay rate='99' _delay='.7'", "enemy")]
    [InlineData("UserOnHurtAtSpawned rate='-1'", "")]
    [InlineData("UserOnHp HpPct0='0' HpPct1='30'", "")]
    [InlineData("UserOnHp HpPct0='70' HpPct1='85'", "hero")]
    [InlineData("OverlapAlive", "near strong thing")]
    [InlineData("OverlapAlive Radius='3'", "enemy near strong thing")]
    [InlineData("OverlapAlive Radius='1' Offset='0 0 2'", "near strong")]
    [InlineData("OverlapAlive Radius='3' OverlapMod='Sector' Angle='43'", "near")]
    [InlineData("OverlapAlive Radius='3' OverlapMod='Sector' Angle='44'", "near strong")]
    [InlineData("OverlapAlive Radius='3' AffectType='NearstToSkill'", "near")]
    [InlineData("OverlapAlive Radius='3' AffectType='NearstToUser'", "near")]
    [InlineData("OverlapAlive Radius='3' AffectType='MaxHp'", "enemy")]
    [InlineData("OverlapAlive Radius='3' AffectType='ExceptNearst'", "enemy strong")]
    [InlineData("OverlapAlive Radius='1.5' AffectType='ExceptNearst'", "")]
    [InlineData("OverlapAlive Radius='.1' AffectType='AttackTargetOrNearst'", "strong")]
    [InlineData("OverlapAliveDelay delay='.5'", "near strong thing")]
    [InlineData("OverlapAliveInterval interval='.4' AffectType='NearstToSkill'", "near near")]
    [InlineData("OverlapAliveInterval2 interval='.1' IntervalByArg='.4' AffectType='NearstToSkill'", "near near")]
    [InlineData("OverlapAliveOnAttackAtSpawned rate='99' AffectType='NearstToSkill'", "near near")]
    [InlineData("OverlapAliveOnAttackDelay rate='99' _delay='.7' AffectType='NearstToSkill'", "near")]
    public void Each_part_has_its_moment_and_its_choice(string part, string expected)
    {
        // The case with a radius of .1 expects him, so the attack target is affected even beyond
        // the radius.
        hero.characterAttack.attackTarget = strong;
        var template = Skill($"<SkillAffect{part} />");
        // Uses the template twice, because a second use must start afresh and not carry over
        // counters or times from the first.
        for (var use = 0; use < 2; use++)
        {
            // Two hits of 10 bring life to 90 and then 80. The range from 70 to 85 is therefore
            // entered once, by the second hit.
            hero.HP = 100;
            var skill = Cast(template);
            for (var strike = 0; strike < 2; strike++)
            {
                // The strikes fall at .45 and .9 seconds and the check at 1. An interval of .4 is
                // due twice by then, at .4 and .8, and a delay of 1.5 not at all.
                Seconds(.45f);
                hero.characterAttack.DoAttack?.Invoke();
                hero.Damage(false, 10, false, enemy, true);
            }
            Seconds(.1f);
            Assert.Equal(expected, Affected());

            // An ended skill must ignore what its user does afterwards.
            skill.Despawn();
            hero.characterAttack.DoAttack?.Invoke();
            hero.Damage(false, 10, false, enemy, true);
            Assert.Equal("", Affected());
        }
    }

    [Fact]
    public void A_share_of_life_counts_each_time_it_is_reached()
    {
        Cast(Skill("<SkillAffectUserOnHp HpPct0='0' HpPct1='30' />"));
        // The part acts on entering the range, which includes 0 but not 30. Going from 29 to 1
        // stays inside and does nothing. At 50 the range is left, so 0 counts as a new entry.
        foreach (var (life, expected) in new[] { (100, ""), (30, ""), (29, "hero"), (1, ""), (50, ""), (0, "hero") })
        {
            hero.HP = life;
            Frames(2);
            Assert.Equal((life, expected), (life, Affected()));
        }
    }

    [Fact]
    public void Only_arenas_copies_act_in_arenas()
    {
        GameManager.ins.GameMode = GameMode.Arena;
        var template = Skill("<SkillAffectUserOnArenaDelay _delay='.5' />");
        for (var use = 0; use < 2; use++)
        {
            var skill = Cast(template);
            // Read straight after the cast, so whatever happens in the second that follows appears
            // only at the next check.
            Assert.Equal(use == 0 ? "" : "hero", Affected());
            Seconds(1);
            skill.Despawn();
        }
        Cast(Skill("<SkillAffectUserOnArenaAtSpawned />"));
        Assert.Equal("hero", Affected());
    }

    [Fact]
    public void A_dead_user_takes_his_surroundings_along()
    {
        var skill = Cast(Skill("<SkillActiveOnUserDeath/><SkillAffectOverlapWhenUserDeath delay='.5'/>"));
        skill.skillInfo.isPassive = true;
        // A skill cast by the test isn't among the user's current skills, so it is entered by hand
        // as a passive one for his death to set it off.
        hero.characterSkill.currentSkills.Add(skill);
        hero.Suicide();
        Seconds(.4f);
        Assert.Equal("", Affected());
        // The delay of .5 runs from the death: nothing has happened at .4, and all around him are
        // affected by .6.
        Seconds(.2f);
        Assert.Equal("near strong thing", Affected());
    }

    [Theory]
    [InlineData("Alive", "enemy near strong", 1)]
    [InlineData("Alive onlyAffectTarget='true'", "enemy", 1)]
    [InlineData("Alive despawnAfterAffect='true'", "enemy", 0)]
    [InlineData("WithDivision AnotherAffectIndex='AffectIndex_2'", "enemy", 0)]
    [InlineData("Interval", "enemy near strong thing", 0)]
    [InlineData("Interval OnlyAffectTarget='true' Interval='.3'", "enemy enemy enemy", 0)]
    public void Who_touches_the_skill_is_affected(string part, string expected, int thingsTouched)
    {
        var touched = 0;
        // A touched thing gets a hit without damage, which counts as 1. Any real damage adds 99
        // and can't be mistaken for it.
        thing.doHurt += (_, damage, _, _, _) => touched += damage == 0 ? 1 : 99;
        Cast(Skill($"<SphereCollider isTrigger='true' radius='3.4'/><SkillAffectTrigger{part}/>"));
        // Just under a second leaves room for three intervals of .3, at .3, .6 and .9.
        Seconds(.98f);
        Assert.Equal(expected, Affected());
        Assert.Equal(thingsTouched, touched);
    }

    [Fact]
    public void One_hit_sets_off_one_explosion()
    {
        var skill = Cast(Skill("<SkillAffectTriggerExplosion radius='2'/>"));
        // The enemy is 3 away and beyond the explosion's reach of 2, so he is affected by the hit
        // itself and the other three by the explosion round the skill.
        skill.Affect(default, enemy);
        Assert.Equal("enemy near strong thing", Affected());
        // The skill has ended with its explosion, so a further touch can't set off another.
        Assert.False(skill.Object.Active);
    }
}
