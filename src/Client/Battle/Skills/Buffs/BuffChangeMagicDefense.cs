namespace Game;

/// <summary>There is one armour against all: this comes to <see cref="BuffChangeDefense"/>.</summary>
public class BuffChangeMagicDefense : BuffBaseOverlayWithEffect
{
    public static void ChangeMagicDefense(CharacterCom character, float value, float time, string effect, int iconId) =>
        BuffChangeDefense.ChangeDefense(character, value, time, effect, iconId);
}
