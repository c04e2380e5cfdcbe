namespace Game;

/// <summary>How much of all damage is warded off.</summary>
public class BuffDeDamage : BuffBaseOverlayWithEffect
{
    public static void ChangeDeDamage(CharacterCom character, float time, float value, string effect, int iconId) =>
        character.characterBuff.buffDeDamage.Start(time, value, effect, iconId);

    public override void OnUpdateValues() =>
        character.characterHealth.DeDamage = character.characterHealth.OriginDeDamage + value;
}
