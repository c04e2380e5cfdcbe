namespace Game;

/// <summary>How much of a hit is to be thrown back: per cent, and an amount. Others do the throwing.</summary>
public class BuffReboundDamage : BuffBaseOverlayWithEffect
{
    /// <summary>As the latest application said.</summary>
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
