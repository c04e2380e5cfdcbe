namespace Game;

/// <summary>Deals damage over time. Each application is a separate instance.</summary>
public class BuffHoldDamage : BuffBaseWithEffect
{
    public CharacterCom murderer;

    /// <summary>The total power of all ticks.</summary>
    public float power;
    public float interval, timerInterval;

    /// <summary>A factor on the power of <see cref="murderer"/>.</summary>
    public float earning;

    /// <summary>The number of shares into which the power is divided. Below 1 the buff does nothing.</summary>
    public int damageSeparate = 1;

    /// <summary>Tells the holder to remove the buff from its list.</summary>
    public bool isStoped;

    public static void HoldDamage(CharacterCom character, CharacterCom murderer, float power, float interval, float time, float earning, int separate, string effect, int iconId)
    {
        var buff = new BuffHoldDamage
        {
            character = character, murderer = murderer, power = power, interval = interval, earning = earning, damageSeparate = separate,
        };
        if (buff.Start(time, effect, iconId))
            character.characterBuff.buffHoldDamages.Add(buff);
    }

    public override void UpdateWhenAffect()
    {
        timerInterval += Time.Delta;
        if (timerInterval < interval)
            return;
        timerInterval = 0;
        if (damageSeparate < 1)
            return;
        var critical = GameFormula.CalcCriticalRate(murderer, character, false);
        var damage = GameFormula.CalcDamage(critical, murderer, earning, power, character, false);
        character.characterHealth.Damage(critical, damage / damageSeparate, true, murderer, false);
    }

    public override void OnBuffStop()
    {
        base.OnBuffStop();
        isStoped = true;
    }

    public override void OnRemoveDebuff() => Stop();
}
