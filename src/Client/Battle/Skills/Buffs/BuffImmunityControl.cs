namespace Game;

/// <summary>Nobody can control him; those who try look for it.</summary>
public class BuffImmunityControl : BuffBaseWithEffect
{
    public static void ImmunityControl(CharacterCom character, float time, string effectObject, int iconId) =>
        character.characterBuff.BuffImmunityControl.Start(time, effectObject, iconId);
}
