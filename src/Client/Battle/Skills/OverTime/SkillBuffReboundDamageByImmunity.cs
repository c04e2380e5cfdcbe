namespace Game;

/// <summary>Returns part of the damage that the user's immunity absorbs to the attacker.</summary>
public class SkillBuffReboundDamageByImmunity : SkillBuffReboundDamage
{
    protected override void Listen() => user.characterHealth.DoImmunity += OnCharacterImmunity;
    protected override void Ignore() => user.characterHealth.DoImmunity -= OnCharacterImmunity;

    void OnCharacterImmunity(float power, CharacterCom murderer, Dictionary<string, object>? args) => ThrowBack(power, murderer, args);
}
