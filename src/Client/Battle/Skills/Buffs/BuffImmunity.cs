namespace Game;

/// <summary>Reduces the damage that the character takes, by a percentage and a flat amount. 100 per cent blocks a hit entirely.</summary>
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
