/*
 * Sets DeCritical, which belongs to characterHealth rather than characterAttack, to
 * OriginDeCritical plus value; the origin itself is left unchanged for later updates.
 */
namespace Game;

/// <summary>Changes the resistance to critical hits.</summary>
public class BuffDeCritical : BuffBaseOverlayWithEffect
{
    public static void ChangeDeCritical(CharacterCom character, float time, float value, string effect, int iconId) =>
        character.characterBuff.buffDeCritical.Start(time, value, effect, iconId);

    public override void OnUpdateValues() =>
        character.characterHealth.DeCritical = character.characterHealth.OriginDeCritical + value;
}
