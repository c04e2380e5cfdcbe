/*
 * Passes FightSpeed plus value to ChangeMoveSpeed, limited to 0.1 to 100; a speed of 3 with a
 * value of -5 gives 0.1, not -2.
 */
namespace Game;

/// <summary>Changes move speed.</summary>
public class BuffMoveSpeed : BuffBaseOverlayWithEffect
{
    public static void ChangeMoveSpeed(CharacterCom character, float time, float value, string effect, int iconId) =>
        character.characterBuff.buffMoveSpeed.Start(time, value, effect, iconId);

    public override void OnUpdateValues() =>
        character.characterControl.ChangeMoveSpeed(Math.Clamp(character.characterControl.FightSpeed + value, .1f, 100), true, 0);
}
