/*
 * Sets Critical to originCritical plus value. Starting from the origin each time keeps repeated
 * updates from adding up.
 */
namespace Game;

/// <summary>Changes the critical chance.</summary>
public class BuffCritical : BuffBaseOverlayWithEffect
{
    public static void ChangeCritical(CharacterCom character, float time, float value, string effect, int iconId) =>
        character.characterBuff.buffCritical.Start(time, value, effect, iconId);

    public override void OnUpdateValues() =>
        character.characterAttack.Critical = character.characterAttack.originCritical + value;
}
