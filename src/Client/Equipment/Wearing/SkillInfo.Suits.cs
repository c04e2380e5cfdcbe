/*
 * Adds the bonuses of a complete suit to a skill's CD time, level, earnings and effect parameters.
 */
namespace GameClient;

public partial class SkillInfo
{
    /// <summary>Adds a complete suit's bonuses. They last until the next <see cref="CalcBaseAttr"/>.</summary>
    public void ApplySuitArr(EquipSuitData suit)
    {
        CDTimePlus += suit.CDTime;
        ExtraLevel += suit.ExtraLevel;
        AttackEarnings += suit.Earnings;
        for (var i = 0; i < suit.EffectParams.Count; i++)
        {
            // A null entry leaves the parameter at that index alone.
            if (suit.EffectParams[i] is not { } text)
                continue;
            var parts = text.Split('|');
            if (parts.Length != 2)
                Log.Error("SkillParam incorrect! Param=" + text);
            // Both numbers must parse before either list changes. With "5|2" at index 0,
            // EffectParams_a[0] rises by 5 and EffectParams_b[0] by 2, a null there counting as 0;
            // an index the skill lacks is only logged.
            if (i < EffectParams_a.Count && parts.Length >= 2 && TryRead(parts[0], out var value) && TryRead(parts[1], out var growth))
            {
                EffectParams_a[i] = (EffectParams_a[i] ?? 0) + value;
                EffectParams_b[i] = (EffectParams_b[i] ?? 0) + growth;
            }
            else
                Log.Info($"Suit {suit.ID} can't change parameter {i} of skill {Data.ID}: {text}");
        }

        static bool TryRead(string text, out float value) => float.TryParse(text, out value);
    }
}
