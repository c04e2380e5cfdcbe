namespace Game;

/// <summary>Cures again and again. Each application is one of these.</summary>
public class BuffHoldCure : BuffBaseWithEffect
{
    public CharacterCom curer;

    /// <summary>Of all ticks together.</summary>
    public float power;
    public float interval, timerInterval;

    /// <summary>How much of the own power of <see cref="curer"/> counts.</summary>
    public float earning;

    /// <summary>Into how many shares the power is divided; below 1 nothing comes.</summary>
    public int damageSeparate = 1;

    /// <summary>Its holder forgets it.</summary>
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
