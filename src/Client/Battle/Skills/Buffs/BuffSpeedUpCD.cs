namespace Game;

/// <summary>How fast cool-downs run.</summary>
public class BuffSpeedUpCD : BuffBaseOverlayWithEffect
{
    /// <summary>1 for their natural speed.</summary>
    public float finalValue = 1;

    public static void SpeedUpCD(CharacterCom character, float time, string effectObject, float value, int iconId) =>
        character.characterBuff.buffSpeedUpCd.Start(time, value, effectObject, iconId);

    public override void OnUpdateValues() => finalValue = value + 1;
}
