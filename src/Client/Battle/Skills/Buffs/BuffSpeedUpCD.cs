namespace Game;

/// <summary>Changes the speed of cool-downs.</summary>
public class BuffSpeedUpCD : BuffBaseOverlayWithEffect
{
    /// <summary>The factor on cool-down speed; 1 without applications.</summary>
    public float finalValue = 1;

    public static void SpeedUpCD(CharacterCom character, float time, string effectObject, float value, int iconId) =>
        character.characterBuff.buffSpeedUpCd.Start(time, value, effectObject, iconId);

    public override void OnUpdateValues() => finalValue = value + 1;
}
