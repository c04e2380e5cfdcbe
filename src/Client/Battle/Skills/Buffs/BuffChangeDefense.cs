/*
 * ChangeDefense stacks a timed application, and each change of the sum rewrites the fighter's
 * armour.
 */
namespace Game;

/// <summary>Changes armour.</summary>
public class BuffChangeDefense : BuffBaseOverlayWithEffect
{
    public static void ChangeDefense(CharacterCom character, float value, float time, string effect, int iconId) =>
        character.characterBuff.buffChangeDefense.Start(time, value, effect, iconId);

    /// <summary>
    /// Computed from originArmor each time, so armour returns to its origin once no application is
    /// left.
    /// </summary>
    public override void OnUpdateValues() =>
        character.characterHealth.Armor = character.characterHealth.originArmor + value;
}
