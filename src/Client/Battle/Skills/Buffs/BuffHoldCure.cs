/*
 * Creates a new instance for each application and lists it in buffHoldCures only if Start returns
 * true.
 */
namespace Game;

/// <summary>Heals over time.</summary>
public class BuffHoldCure : BuffOverTime
{
    public CharacterCom curer;

    public static void HoldCure(CharacterCom character, CharacterCom curer, float power, float interval, float time, float earning, int separate, string effect, int iconId)
    {
        var buff = new BuffHoldCure
        {
            character = character, curer = curer, power = power, interval = interval, earning = earning, damageSeparate = separate,
        };
        if (buff.Start(time, effect, iconId))
            character.characterBuff.buffHoldCures.Add(buff);
    }

    protected override void Tick()
    {
        // Runs at each tick, so each has its own critical result. BuffOverTime ensures
        // damageSeparate is at least 1; a cure of 300 in 3 shares heals 100.
        var cure = GameFormula.CalcCure(curer, earning, power, character, out var critical);
        character.characterHealth.Cure(cure / damageSeparate, curer, critical);
    }
}
