/*
 * Sets DeDamage to OriginDeDamage plus value; with an origin of 10 and a value of 5 it becomes 15,
 * however often this runs.
 */
namespace Game;

/// <summary>Changes damage reduction.</summary>
public class BuffDeDamage : BuffBaseOverlayWithEffect
{
    public static void ChangeDeDamage(CharacterCom character, float time, float value, string effect, int iconId) =>
        character.characterBuff.buffDeDamage.Start(time, value, effect, iconId);

    public override void OnUpdateValues() =>
        character.characterHealth.DeDamage = character.characterHealth.OriginDeDamage + value;
}
