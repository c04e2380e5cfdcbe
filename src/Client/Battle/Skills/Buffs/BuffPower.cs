/*
 * Sets Power to originPower plus value; because the origin is never written here, the unbuffed
 * power can be restored by a value of 0.
 */
namespace Game;

/// <summary>Changes attack power, which determines damage and healing.</summary>
public class BuffPower : BuffBaseOverlayWithEffect
{
    public static void ChangePower(CharacterCom character, float time, float value, string effect, int iconId) =>
        character.characterBuff.buffPower.Start(time, value, effect, iconId);

    public override void OnUpdateValues() =>
        character.characterAttack.Power = character.characterAttack.originPower + value;
}
