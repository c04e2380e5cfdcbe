namespace Game;

/// <summary>Less damage from every hit that he takes: per cent, at 100 none at all, and an amount.</summary>
public class BuffImmunity : BuffBaseOverlayWithEffect
{
    public float reduceDamage;

    public static void Immunity(CharacterCom character, float time, float immunityLevel, float reduceDamage, string effectObject, int iconId)
    {
        if (!character.characterBuff.disableImmunity)
            character.characterBuff.buffImmunity.Start(time, immunityLevel, effectObject, iconId, reduceDamage);
    }

    public override void UpdateValues() => UseLargest(out reduceDamage);
}
