namespace Game;

/// <summary>Increases the damage that the character takes, by a percentage and a flat amount.</summary>
public class BuffAddDamage : BuffBaseOverlayWithEffect
{
    public float addDamage;

    public static void AddDamage(CharacterCom character, float time, float pct, float addDamage, string effectObject, int iconId) =>
        character.characterBuff.buffAddDamage.Start(time, pct, effectObject, iconId, addDamage);

    public override void UpdateValues() => UseLargest(out addDamage);
}
