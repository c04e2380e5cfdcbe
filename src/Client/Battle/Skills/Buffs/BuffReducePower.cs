namespace Game;

/// <summary>Reduces the damage that the character deals, by a percentage and a flat amount.</summary>
public class BuffReducePower : BuffBaseOverlayWithEffect
{
    public float Power;

    public static void ReducePower(CharacterCom character, float time, float pct, float addDamage, string effectObject, int iconId) =>
        character.characterBuff.BuffReducePower.Start(time, pct, effectObject, iconId, addDamage);

    public override void UpdateValues() => UseLargest(out Power);
}
