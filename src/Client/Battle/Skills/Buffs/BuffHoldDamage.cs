/*
 * Creates a separate instance for each application, keeps it in buffHoldDamages if Start returns
 * true, and deals one share of the damage per tick.
 */
namespace Game;

/// <summary>Deals damage over time.</summary>
public class BuffHoldDamage : BuffOverTime
{
    public CharacterCom murderer;

    public static void HoldDamage(CharacterCom character, CharacterCom murderer, float power, float interval, float time, float earning, int separate, string effect, int iconId)
    {
        var buff = new BuffHoldDamage
        {
            character = character, murderer = murderer, power = power, interval = interval, earning = earning, damageSeparate = separate,
        };
        if (buff.Start(time, effect, iconId))
            character.characterBuff.buffHoldDamages.Add(buff);
    }

    protected override void Tick()
    {
        // Decided first because CalcDamage takes the result, and again at each tick, so one tick
        // can be critical and the next not.
        var critical = GameFormula.CalcCriticalRate(murderer, character, false);
        var damage = GameFormula.CalcDamage(critical, murderer, earning, power, character, false);
        // The caller skips Tick when damageSeparate is below 1, so this never divides by zero.
        character.characterHealth.Damage(critical, damage / damageSeparate, true, murderer, false, null);
    }

    public override void OnRemoveDebuff() => Stop();
}
