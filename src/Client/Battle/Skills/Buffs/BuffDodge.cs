/*
 * Sets dodge to originDodge plus value, so a negative value lowers the rating and a value of 0
 * returns it to the origin.
 */
namespace Game;

/// <summary>Changes the dodge rating.</summary>
public class BuffDodge : BuffBaseOverlayWithEffect
{
    public static void ChangeDodge(CharacterCom character, float time, float value, string effectObject, int iconId) =>
        character.characterBuff.buffDodge.Start(time, value, effectObject, iconId);

    public override void OnUpdateValues() =>
        character.characterHealth.dodge = character.characterHealth.originDodge + value;
}
