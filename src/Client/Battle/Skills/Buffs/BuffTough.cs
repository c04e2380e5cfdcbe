/*
 * Sets Tough to OriginTough plus value whenever the values update.
 */
namespace Game;

/// <summary>Changes toughness, which shortens harmful effects.</summary>
public class BuffTough : BuffBaseOverlayWithEffect
{
    public static void ChangeTough(CharacterCom character, float time, float value, string effect, int iconId)
    {
        character.characterBuff.BuffTough.Start(time, value, effect, iconId);
        // Logs the arguments of this application, not the resulting toughness, which also includes
        // the origin.
        character.Log($"[buff]改变韧性,值：{value} 时间：{time} 特效:{effect}");
    }

    public override void OnUpdateValues() =>
        character.characterHealth.Tough = character.characterHealth.OriginTough + value;
}
