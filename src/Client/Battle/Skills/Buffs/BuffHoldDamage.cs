namespace Game;

/// <summary>Damage again and again. Each application is one of these.</summary>
public class BuffHoldDamage : BuffBaseWithEffect
{
    public CharacterCom murderer;

    /// <summary>Of all ticks together.</summary>
    public float power;
    public float interval, timerInterval;

    /// <summary>How much of the own power of <see cref="murderer"/> counts.</summary>
    public float earning;

    /// <summary>Into how many shares the power is divided; below 1 nothing comes.</summary>
    public int damageSeparate = 1;

    /// <summary>Its holder forgets it.</summary>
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
