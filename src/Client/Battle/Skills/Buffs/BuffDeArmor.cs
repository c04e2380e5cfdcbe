/*
 * Starts applications on the character's own buffDeArmor and derives DeArmor from OriginDeArmor,
 * so an update overwrites whatever DeArmor held before.
 */
namespace Game;

/// <summary>Changes armour penetration.</summary>
public class BuffDeArmor : BuffBaseOverlayWithEffect
{
    public static void ChangeDeArmor(CharacterCom character, float time, float value, string effectObject, int iconId) =>
        character.characterBuff.buffDeArmor.Start(time, value, effectObject, iconId);

    public override void OnUpdateValues() =>
        character.characterAttack.DeArmor = character.characterAttack.OriginDeArmor + value;
}
