namespace Game;

/// <summary>Physical and magic armour are one attribute, so this stacks onto <see cref="BuffChangeDefense"/>.</summary>
public class BuffChangeMagicDefense : BuffBaseOverlayWithEffect
{
    public static void ChangeMagicDefense(CharacterCom character, float value, float time, string effect, int iconId) =>
        BuffChangeDefense.ChangeDefense(character, value, time, effect, iconId);
}
