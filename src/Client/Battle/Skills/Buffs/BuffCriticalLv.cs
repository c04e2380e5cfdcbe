/*
 * Recomputes CriticalLv as OriginCriticalLv plus value, so a new result replaces the previous one
 * and a value of 0 restores the origin.
 */
namespace Game;

/// <summary>Changes the strength of critical hits.</summary>
public class BuffCriticalLv : BuffBaseOverlayWithEffect
{
    public static void ChangeCriticalLv(CharacterCom character, float time, float value, string effect, int iconId) =>
        character.characterBuff.BuffCriticalLv.Start(time, value, effect, iconId);

    public override void OnUpdateValues() =>
        character.characterAttack.CriticalLv = character.characterAttack.OriginCriticalLv + value;
}
