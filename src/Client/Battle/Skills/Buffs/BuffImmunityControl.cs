namespace Game;

/// <summary>Marks the character as immune to control. Components that apply control effects test for it.</summary>
public class BuffImmunityControl : BuffBaseWithEffect
{
    public static void ImmunityControl(CharacterCom character, float time, string effectObject, int iconId) =>
        character.characterBuff.BuffImmunityControl.Start(time, effectObject, iconId);
}
