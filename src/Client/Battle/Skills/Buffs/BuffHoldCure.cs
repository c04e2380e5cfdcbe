namespace Game;

/// <summary>Heals over time. Each application is a separate instance.</summary>
public class BuffHoldCure : BuffBaseWithEffect
{
    public CharacterCom curer;

    /// <summary>The total power of all ticks.</summary>
    public float power;
    public float interval, timerInterval;

    /// <summary>A factor on the power of <see cref="curer"/>.</summary>
    public float earning;

    /// <summary>The number of shares into which the power is divided. Below 1 the buff does nothing.</summary>
    public int damageSeparate = 1;

    /// <summary>Tells the holder to remove the buff from its list.</summary>
    public bool isStoped;

    public static void HoldCure(CharacterCom character, CharacterCom curer, float power, float interval, float time, float earning, int separate, string effect, int iconId)
    {
        var buff = new BuffHoldCure
        {
            character = character, curer = curer, power = power, interval = interval, earning = earning, damageSeparate = separate,
        };
        if (buff.Start(time, effect, iconId))
            character.characterBuff.buffHoldCures.Add(buff);
    }

    public override void UpdateWhenAffect()
    {
        timerInterval += Time.Delta;
        if (timerInterval < interval)
            return;
        timerInterval = 0;
        if (damageSeparate < 1)
            return;
        var cure = GameFormula.CalcCure(curer, earning, power, character, out var critical);
        character.characterHealth.Cure(cure / damageSeparate, curer, critical);
    }

    public override void OnBuffStop()
    {
        base.OnBuffStop();
        isStoped = true;
    }
}
