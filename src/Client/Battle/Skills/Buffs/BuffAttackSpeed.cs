/*
 * ChangeAttackSpeed adds a timed application; whenever the sum changes, OnUpdateValues writes the
 * resulting speed to the fighter.
 */
namespace Game;

/// <summary>Changes the number of attacks per second.</summary>
public class BuffAttackSpeed : BuffBaseOverlayWithEffect
{
    public static void ChangeAttackSpeed(CharacterCom character, float time, float value, string effectObject, int iconId) =>
        character.characterBuff.buffAttackSpeed.Start(time, value, effectObject, iconId);

    /// <summary>
    /// The result stays between 0.2 and 10: an origin of 1 with a value of -0.9 gives 0.2, not 0.1.
    /// </summary>
    public override void OnUpdateValues() =>
        character.characterAttack.ChangeAttackSpeed(Math.Clamp(character.characterAttack.originAttackSpeed + value, .2f, 10));
}
