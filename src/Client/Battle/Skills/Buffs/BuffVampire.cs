/*
 * Sets Vampire on characterHealth to originVampire plus value, replacing the last result so that
 * updates don't build up.
 */
namespace Game;

/// <summary>Changes life steal.</summary>
public class BuffVampire : BuffBaseOverlayWithEffect
{
    public static void ChangeVampire(CharacterCom character, float time, float value, string effect, int iconId) =>
        character.characterBuff.BuffVampire.Start(time, value, effect, iconId);

    public override void OnUpdateValues() =>
        character.characterHealth.Vampire = character.characterHealth.originVampire + value;
}
