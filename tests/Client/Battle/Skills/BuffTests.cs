/*
 * Tests the buffs themselves, applied through their static methods or as components instead of
 * through skill parts. A test applies one or more buffs to the enemy, lets time run with Pass,
 * Seconds or Frames, and reads the fighter's numbers, state or list of buffs. Pass first activates
 * the enemy's CharacterBuff, without which a test should not expect buffs to run out. The expected
 * values depend on the order of the steps, since later ones build on what is still in force.
 */
using Game;

namespace Tests.Battle;

public class BuffTests : SkillTest
{
    CharacterBuff Buffs => enemy.characterBuff;

    /// <summary>Advances time with only the buffs running.</summary>
    void Pass(float seconds)
    {
        enemy.characterBuff.Active = true;
        Seconds(seconds);
    }

    [Fact]
    public void Applications_add_up_and_end_one_by_one()
    {
        // Collects the icon events in order. Adding icon 0 is not announced, and although two
        // applications end, one removal is told, with icon 0.
        var told = "";
        Buffs.OnBuffIconAdd += (time, icon) => told += $"+{icon} for {time}, ";
        Buffs.OnBuffIconRemove += icon => told += $"-{icon}, ";
        enemy.characterAttack.originPower = 10;
        // The arguments are the time, then the amount: 10 + 100 + 50 = 160. The first application
        // ends after 1 second and leaves 60, the second after 2 and leaves 10.
        BuffPower.ChangePower(enemy, 1, 100, "", 7);
        BuffPower.ChangePower(enemy, 2, 50, "", 0);
        Assert.Equal(160, enemy.characterAttack.Power);
        Pass(1.1f);
        Assert.Equal(60, enemy.characterAttack.Power);
        Pass(1.1f);
        Assert.Equal(10, enemy.characterAttack.Power);
        Assert.Equal("+7 for 1, -0, ", told);

        // A manual buff stays until it is removed, or purged by its sign.
        var curse = Buffs.buffPower.StartManual(-3, "", 0);
        // The curse of -3 and this raise add up to 10 - 3 + 5 = 12. Its 9 seconds outlast the
        // pass, so that it is RemoveBuff that ends it.
        BuffPower.ChangePower(enemy, 9, 5, "", 0);
        Pass(1);
        Assert.Equal(12, enemy.characterAttack.Power);
        // Takes away what raises and spares the curse, which leaves 10 - 3 = 7.
        Buffs.RemoveBuff();
        Assert.Equal(7, enemy.characterAttack.Power);
        Buffs.buffPower.StopManual(curse);
        // Stopping the same curse again must change nothing, or power would rise above 10.
        Buffs.buffPower.StopManual(curse);
        // The buff still counts as active here although its last layer is gone, so isAffect alone
        // does not tell whether power is changed.
        Assert.Equal((10, true), (enemy.characterAttack.Power, Buffs.buffPower.isAffect));
        BuffPower.ChangePower(enemy, 9, -5, "", 0);
        Buffs.RemoveDebuff();
        Assert.Equal(10, enemy.characterAttack.Power);
    }

    /// <summary>
    /// Pairs an action with the number to read right after it, before any time passes. For added
    /// damage the stronger of each amount counts, 30 + 10 = 40, whereas physical and magic armour
    /// add up in one number, 30 + 20 = 50. The argument order varies: both armour methods take the
    /// amount before the time, and SpeedUpCD takes the effect before the amount. Disabled immunity
    /// and a dead fighter let nothing take hold.
    /// </summary>
    public static TheoryData<string, Action<CharacterCom>, Func<CharacterCom, float>, float> Kinds => new()
    {
        { "two amounts", c => { BuffAddDamage.AddDamage(c, 1, 20, 10, "", 0); BuffAddDamage.AddDamage(c, 1, 30, 5, "", 0); },
            c => c.characterBuff.buffAddDamage.value + c.characterBuff.buffAddDamage.addDamage, 40 },
        { "one armour", c => { BuffChangeDefense.ChangeDefense(c, 30, 1, "", 0); BuffChangeMagicDefense.ChangeMagicDefense(c, 20, 1, "", 0); },
            c => c.characterHealth.Armor - c.characterHealth.originArmor, 50 },
        { "less life", c => BuffMaxHP.ChangeMaxHP(c, 1, -400, "", 0), c => c.characterHealth.HP, 600 },
        { "cool-down", c => BuffSpeedUpCD.SpeedUpCD(c, 1, "", .5f, 0), c => c.characterBuff.buffSpeedUpCd.finalValue, 1.5f },
        { "slowest", c => { c.characterControl.agent.Active = true; BuffMoveSpeed.ChangeMoveSpeed(c, 1, -99, "", 0); }, c => c.characterControl.agent.Speed, .1f },
        { "damage", c => BuffDeDamage.ChangeDeDamage(c, 1, 4, "", 0), c => c.characterHealth.DeDamage, 4 },
        { "immunity", c => { c.characterBuff.disableImmunity = true; BuffImmunity.Immunity(c, 1, 100, 0, "", 0); }, c => c.characterBuff.buffImmunity.value, 0 },
        { "dead", c => { c.characterHealth.Suicide(); BuffHit.ChangeHit(c, 1, 4, "", 0); }, c => c.characterBuff.buffHit.overlayInfos.Count, 0 },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Each_kind_changes_its_own_number(string kind, Action<CharacterCom> apply, Func<CharacterCom, float> number, float expected)
    {
        apply(enemy);
        Assert.True(number(enemy) == expected, $"{kind}: {number(enemy)}");
    }

    [Fact]
    public void Who_was_slowed_runs_as_fast_as_before()
    {
        var control = enemy.characterControl;
        control.agent.Active = true;
        control.RunAt(7);
        // Slows 7 to 5, and the end of the buff must give back the speed set by RunAt.
        BuffMoveSpeed.ChangeMoveSpeed(enemy, 1, -2, "", 0);
        Assert.Equal(5, control.agent.Speed);
        Pass(1.1f);
        Assert.Equal(7, control.agent.Speed);
    }

    [Fact]
    public void Damage_comes_in_shares_until_it_is_purged()
    {
        hero.characterAttack.Power = 100;
        var hits = new List<float>();
        enemy.doHurt += (_, damage, _, _, _) => hits.Add(damage);
        // The total is 200 + 1 * 100 power = 300, dealt in 3 shares. This buff lasts 3.5 seconds
        // and the next one 9, so after 3.9 seconds both have dealt their shares, 6 hits, but only
        // the longer is still listed.
        BuffHoldDamage.HoldDamage(enemy, hero, 200, 1, 3.5f, 1, 3, "", 0);
        BuffHoldDamage.HoldDamage(enemy, hero, 200, 1, 9, 1, 3, "", 0);
        BuffHoldCure.HoldCure(enemy, hero, 0, 1, 9, 1, 1, "", 0);
        Pass(3.9f);
        Assert.Equal(6, hits.Count);
        Assert.All(hits, damage => Assert.InRange(damage, 110, 130)); // Each hit is a third of 300, plus 20% between races that do not restrain each other.
        Assert.Equal((1, 1), (Buffs.buffHoldDamages.Count, Buffs.buffHoldCures.Count));
        Buffs.RemoveDebuff();
        // The list is read after a little more time has run, as the purge is followed by an update
        // before the buff has to be gone.
        Pass(.1f);
        Assert.Equal((0, 1), (Buffs.buffHoldDamages.Count, Buffs.buffHoldCures.Count));
        enemy.Suicide();
        // Death stops the cure but leaves it in the list, so isStoped is what tells that it is
        // over.
        Assert.True(Buffs.buffHoldCures[0].isStoped);
    }

    [Fact]
    public void Control_leads_through_the_fighters_states()
    {
        var fsm = enemy.characterState.fsm;
        BuffFaint.Faint(enemy, 1, "", 0);
        Pass(.5f);
        // The second faint starts halfway through the first and runs until 1.5 seconds. At 1.4 the
        // fighter is still down, at 1.6 no longer.
        BuffFaint.Faint(enemy, 1, "", 0);
        Pass(.9f);
        Assert.Equal(CharacterFSM.State.Faint, fsm.currentState());
        Pass(.2f);
        Assert.Equal(CharacterFSM.State.Idle, fsm.currentState());

        BuffRepel.Init(enemy, true, 2, 1);
        BuffRepel.Repel(enemy, 1, 0, Vector3.Right, 0);
        // A fighter in flight cannot be stunned, so the state stays Repel.
        BuffStun.Stun(enemy, 1, "", 0);
        Assert.Equal((CharacterFSM.State.Repel, false), (fsm.currentState(), Buffs.BuffStun.isAffect));
        Pass(.5f);
        // Half of the 1 second is the top of the flight, near the height of 2 given to Init.
        Assert.InRange(enemy.transform.Position.Y, 1.9f, 2);
        Pass(.6f);
        Assert.Equal((0, false), (enemy.transform.Position.Y, Buffs.buffRepel.Fly));
        // Landing ends the flight but the test sends this event itself to lead the fighter out of
        // the Repel state before the stun.
        fsm.processEvent(CharacterFSM.Event.Repel_over, null);

        // A fighter who is ready to attack ignores the blow.
        BuffStun.Stun(enemy, 9, "", 0);
        Assert.Equal(CharacterFSM.State.Stun, fsm.currentState());
        (enemy.characterAttack.AttackCd, enemy.characterAttack.AttackCdTimer) = (1, 1);
        Frames();
        BuffStun.Stun(enemy, 9, "", 0);
        Assert.Equal(CharacterFSM.State.Idle, fsm.currentState());
    }

    [Fact]
    public void Switches_go_off_by_themselves()
    {
        (enemy.Tough, enemy.OriginTough) = (50, 50); // This toughness halves control effects.
        var silence = enemy.Object.Add<SimpleSilenceBuff>();
        (silence.time, silence.owner) = (2, enemy);
        var rebound = enemy.Object.Add<SimpleReboundBuff>();
        (rebound.time, rebound.owner, rebound.percent, rebound.reboundDamage) = (2, enemy, 50, 10);
        var rebounds = hero.Object.Add<SimpleReboundBuff>();
        (rebounds.time, rebounds.owner, rebounds.percent) = (2, hero, 100);
        // The fields are filled before the first frame runs. The two frames then let the
        // components take effect before the blow falls.
        Frames(2);
        enemy.Damage(false, 100, false, hero, true);
        // The rebound is 50% of 100 plus 10, so the hero falls from 100 to 40. The hero's own
        // rebound of 100% must not answer it, which is why the enemy stays at 900.
        Assert.Equal((900, 40, true), (enemy.HP, hero.HP, enemy.characterSkill.silent));
        // Silence is a control effect and halved to 1 second, while the rebound keeps its full 2
        // and is gone after the next wait.
        Seconds(1.1f);
        Assert.False(enemy.characterSkill.silent);
        Seconds(1);
        enemy.Damage(false, 100, false, hero, true);
        Assert.Equal(40, hero.HP);
        Assert.Null(enemy.Object.Get<SimpleReboundBuff>());
    }

    [Fact]
    public void An_effect_hangs_on_the_fighter_and_comes_back()
    {
        BuffFaint.Faint(enemy, 1, "faintEffect_yellow", 0);
        var effect = Buffs.buffFaint.effectObject!;
        Assert.Same(enemy.characterSkill.mountPointsDic[MountPointType.Head], effect.Place.Parent);
        BuffFaint.Faint(enemy, 1, "faintEffect_yellow", 0);
        // A renewed faint must keep the effect already shown instead of hanging up a second one.
        Assert.Same(effect, Buffs.buffFaint.effectObject);
        Buffs.RemoveDebuff();
        // The purge switches the effect off.
        Assert.False(effect.Active);
    }
}
