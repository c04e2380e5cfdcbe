namespace Game;

/// <summary>The same with what the user's immunity has taken off the hit.</summary>
public class SkillBuffReboundDamageByImmunity : SkillBuffReboundDamage
{
    protected override void Listen() => user.characterHealth.DoImmunity += OnCharacterImmunity;
    protected override void Ignore() => user.characterHealth.DoImmunity -= OnCharacterImmunity;

    void OnCharacterImmunity(float power, CharacterCom murderer, Dictionary<string, object>? args) => ThrowBack(power, murderer, args);
}
