using Game;

namespace Tests.Battle;

public class HealthTests : BattleTest
{
    readonly CharacterHealth attacker, victim;

    public HealthTests() => (attacker, victim) = (Fighter(CharacterUnion.Union_2), Fighter(CharacterUnion.Union_4));

    [Theory]
    [InlineData(40, 0, 0, 0, 60)]
    [InlineData(.3f, 0, 0, 0, 99)] // A hit that lands takes at least 1.
    [InlineData(40, 50, 0, 0, 80)]
    [InlineData(40, 100, 0, 0, 100)]
    [InlineData(40, 50, 0, 25, 75)]
    [InlineData(40, 0, 100, 0, 100)]
    [InlineData(40, 0, 25, 100, 40)]
    public void Buffs_change_what_a_hit_takes(float power, float immunity, float reduced, float added, float left)
    {
        victim.characterBuff.buffImmunity.value = immunity;
        attacker.characterBuff.BuffReducePower.value = reduced;
        victim.characterBuff.buffAddDamage.value = added;
        victim.Damage(false, power, false, attacker, false);
        Assert.Equal(left, victim.HP);
    }

    [Fact]
    public void Death_comes_once_unless_somebody_holds_it_back()
    {
        var told = "";
        GameEvent.Ins.onCharacterHurt += (_, _, damage, _, _, _) => told += $"taken {damage}, ";
        victim.doHurt += (_, damage, _, _, _) => told += $"hurt {damage}, ";
        victim.doDeath += by => told += $"dead by {(by == attacker ? "attacker" : "another")}, ";
        victim.doPreDeath = () => true;
        victim.Damage(false, 150, false, attacker, true);
        Assert.True(victim.isAlive);
        Assert.Equal("hurt 150, taken 100, ", told);

        // A counter-effect may kill before the blow itself does.
        told = "";
        victim.doPreDeath = null;
        victim.HP = 10;
        var answered = false;
        victim.doHurt = delegate
        {
            if (!answered)
            {
                answered = true;
                victim.Suicide();
            }
        };
        victim.Damage(false, 20, false, attacker, true);
        Assert.False(victim.isAlive);
        Assert.Equal(1, told.Split("dead").Length - 1);
        victim.Cure(50, attacker, false);
        Assert.Equal(0, victim.HP);
    }

    [Fact]
    public void All_who_soften_a_hit_count()
    {
        victim.onBeforeHurt += (_, damage, _, _, _) => damage > 90 ? 0 : damage;
        victim.onBeforeHurt += (_, damage, _, _, _) => Math.Min(damage, 20);
        victim.Damage(false, 150, false, attacker, true);
        Assert.Equal(100, victim.HP);
        victim.Damage(false, 50, false, attacker, true);
        Assert.Equal(80, victim.HP);
    }

    [Fact]
    public void Who_strikes_steals_life()
    {
        (attacker.HP, attacker.Vampire) = (50, .5f);
        victim.Damage(false, 40, false, attacker, false);
        Assert.Equal(60, attacker.HP);
        victim.Damage(false, 40, false, attacker, true);
        Assert.Equal(60, attacker.HP);
        attacker.CauseVampirism(.5f, victim);
        Assert.Equal(61, attacker.HP);
        attacker.Cure(1000, victim, false);
        Assert.Equal(100, attacker.HP);
    }

    [Fact]
    public void The_most_hated_is_who_hurt_most_or_taunts()
    {
        GameManager.ins.gameModeBase.CountsThreat = true;
        var other = Fighter(CharacterUnion.Union_2);
        foreach (var (fighter, base_) in new[] { (attacker, 10f), (other, 20f), (victim, 0f) })
        {
            var data = fighter.characterState.heroInfo!.Data.Data;
            (data.BaseHatred, data.AttackHatred) = (base_, 2);
            fighter.characterAttack.Hatred = new(fighter.characterAttack);
        }
        var hatred = victim.characterAttack.Hatred!;
        Assert.Same(other, hatred.GetMaxHatredCharacter());
        victim.Damage(false, 6, false, attacker, true);
        Assert.Same(attacker, hatred.GetMaxHatredCharacter());
        (victim.characterBuff.buffSarcasm.source, victim.characterBuff.buffSarcasm.isAffect) = (other, true);
        Assert.Same(other, hatred.GetMaxHatredCharacter());
        victim.characterBuff.buffSarcasm.isAffect = false;
        GameEvent.Ins.OnCharacterDead(CharacterKind.Hero, attacker, victim);
        Assert.Same(other, hatred.GetMaxHatredCharacter());
    }
}
