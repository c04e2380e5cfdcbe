namespace Game;

/// <summary>Holds the percentage and flat amount of damage to return. The buff itself returns nothing.</summary>
public class BuffReboundDamage : BuffBaseOverlayWithEffect
{
    /// <summary>The percentage of the latest application.</summary>
    public float percent;
    public float reboundDamage;

    public static void ReboundDamage(CharacterCom character, float time, float pct, float reboundDamage, string effectObject, int iconId)
    {
        var buff = character.characterBuff.buffReboundDamage;
        (buff.percent, buff.reboundDamage) = (pct, reboundDamage);
        buff.Start(time, pct, effectObject, iconId, reboundDamage);
    }

    public override void UpdateValues() => UseLargest(out reboundDamage);
}
