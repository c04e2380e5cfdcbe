namespace Game;

/// <summary>Less damage from every hit that he deals: per cent, and an amount.</summary>
public class BuffReducePower : BuffBaseOverlayWithEffect
{
    public float Power;

    public static void ReducePower(CharacterCom character, float time, float pct, float addDamage, string effectObject, int iconId) =>
        character.characterBuff.BuffReducePower.Start(time, pct, effectObject, iconId, addDamage);

    public override void UpdateValues() => UseLargest(out Power);
}
