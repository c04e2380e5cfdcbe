/*
 * Sets Hit to originHit's counterpart OriginHit plus value, computed afresh so that successive
 * updates don't accumulate.
 */
namespace Game;

/// <summary>Changes the hit rating.</summary>
public class BuffHit : BuffBaseOverlayWithEffect
{
    public static void ChangeHit(CharacterCom character, float time, float value, string effectObject, int iconId) =>
        character.characterBuff.buffHit.Start(time, value, effectObject, iconId);

    public override void OnUpdateValues() =>
        character.characterAttack.Hit = character.characterAttack.OriginHit + value;
}
