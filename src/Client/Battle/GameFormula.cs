namespace Game;

/// <summary>
/// The formulas of a fight, using the constants of <see cref="ModGame"/>. Arithmetic and random draws have a fixed order, so a seeded
/// fight can be repeated.
/// </summary>
public static class GameFormula
{
    static float Chance => RandomStream.Rules.Value;

    /// <summary>Returns 1 when the attacker's race restrains the target's, -1 for the reverse, and 0 otherwise.</summary>
    public static int CalcRestraint(CharacterCom murderer, CharacterCom target) => Restraint(PeopleOf(murderer), PeopleOf(target));

    internal static int Restraint(EthincType attacker, EthincType target) => (attacker, target) switch
    {
        (EthincType.None, _) or (_, EthincType.None) => 0,
        var (a, b) when a == b => 0,
        (EthincType.Human, EthincType.Immortal) or (EthincType.Monster, EthincType.Human) or (EthincType.Immortal, EthincType.Monster) => 1,
        _ => -1,
    };

    static EthincType PeopleOf(CharacterCom c) => c.characterState.heroInfo!.Data.Ethnic;
    static int LevelOf(CharacterCom c) => c.characterState.heroInfo!.Level;

    /// <param name="earing">A factor on the attacker's power.</param>
    /// <param name="power">A flat amount added to the power.</param>
    /// <param name="isDirect">Whether the target's armour is ignored.</param>
    public static float CalcDamage(bool critical, CharacterCom murderer, float earing, float power, CharacterCom target, bool isDirect)
    {
        var game = Client.Game;
        CharacterAttack attack = murderer.characterAttack;
        CharacterHealth health = target.characterHealth;

        // The sign of the restraint decides whether armour counts at all.
        var armor = Math.Max(health.Armor * (1 - game.DeArmor * attack.DeArmor) * (CalcRestraint(murderer, target) * (1 - game.Restraint)), 0);
        var damage = (attack.Power * earing + power) * (game.Restraint + 1);
        if (critical)
            damage *= game.Critical + Math.Max(attack.CriticalLv - health.See, -.5f) * game.Crirical_b;
        if (!isDirect && damage != 0)
            damage = damage * damage / (damage + armor * 1.5f);
        damage *= RandomStream.Rules.Range(.95f, 1.05f);
        ApplyEffects(murderer.characterBuff, ref damage, murderer, target);
        return damage;
    }

    /// <summary>Applies the damage effects of the attacker or of the victim.</summary>
    internal static void ApplyEffects(CharacterBuff holder, ref float damage, CharacterCom murderer, CharacterCom target)
    {
        foreach (var effect in holder.effects)
            if (effect is DamageEffect damageEffect)
                damageEffect.EffectDamage(ref damage, murderer.c.info, target.c.info);
    }

    public static float CalcCure(CharacterCom curer, float earing, float power, CharacterCom target, out bool critical)
    {
        var cure = curer.characterAttack.Power * earing + power;
        critical = CalcCriticalRate(curer, target, true);
        return critical ? cure * (Client.Game.Critical + curer.characterAttack.CriticalLv * Client.Game.Crirical_b) : cure;
    }

    /// <summary>Rolls whether a hit or a heal is critical.</summary>
    public static bool CalcCriticalRate(CharacterCom murderer, CharacterCom target, bool cure)
    {
        var rate = murderer.characterAttack.Critical;
        if (!cure)
            rate -= target.characterHealth.DeCritical;
        return Chance < Math.Clamp(Client.Game.Crirical_a * rate + target.characterAttack.ExtraBeCritical, 0, 1);
    }

    /// <summary>Rolls whether a hit lands. Critical hits always do.</summary>
    public static bool CalcHitRate(CharacterCom murderer, CharacterCom target, out bool critical)
    {
        var game = Client.Game;
        var rate = Math.Clamp(1 + game.Dodge * (murderer.characterAttack.Hit - target.characterHealth.dodge)
            + game.Hit * (LevelOf(murderer) - LevelOf(target)), 0, 1);
        critical = CalcCriticalRate(murderer, target, false);
        return critical || Chance < rate;
    }

    /// <summary>The life that an attacker steals with a hit.</summary>
    public static float CalcVampirism(CharacterCom murderer, CharacterCom sufferer, float damage) =>
        Client.Game.Vampirism * (damage * Math.Max(murderer.characterHealth.Vampire, 0));

    /// <summary>The factor by which toughness shortens or weakens a harmful effect.</summary>
    public static float CalcTough(CharacterCom target, bool isControl) =>
        1 - Math.Clamp(target.characterHealth.Tough * Client.Game.Tough, 0, isControl ? Client.Game.DeControl : Client.Game.DeDebuff);

    /// <summary>Rolls whether a control effect lands. Each level of the target above the skill's level lowers the chance.</summary>
    public static bool CalcControlSkillLevelHit(CharacterCom target, float hitLevel, float hitRate)
    {
        if (target.characterState.heroInfo is null)
            return false;
        var above = (int)(LevelOf(target) - hitLevel);
        return above < 1 || Chance > above * hitRate;
    }

    /// <summary>Rolls whether a control effect lands. The chance falls as the target's share of life exceeds the threshold.</summary>
    public static bool CalcControlSkillLifeHit(CharacterCom target, float hitLifePercent, float hitRate)
    {
        var above = target.characterHealth.HP / target.characterHealth.HPMax - hitLifePercent;
        return above <= 0 || Chance > above * hitRate;
    }

    public static float CalcHatred(CharacterCom c, CharacterCom murderer, float damage) => murderer.characterAttack.Hatred!.HatredEarning * damage;
}
