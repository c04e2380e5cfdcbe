namespace Game;

/// <summary>Returns part of the damage that the user takes to the attacker, for as long as the skill lasts.</summary>
public class SkillBuffReboundDamage : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public SkillArg time;

    /// <summary>A flat amount, and a percentage of the hit's damage.</summary>
    [TemplateName("value")] public SkillArg reboundDamage;
    public SkillArg percent;
    public string buffEffect = "";

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += Listen;
        skillBase.doSkillDespawn += Ignore;
    }

    protected virtual void Listen() => user.characterHealth.doHurt += OnCharacterHurt;
    protected virtual void Ignore() => user.characterHealth.doHurt -= OnCharacterHurt;

    void OnCharacterHurt(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args) =>
        ThrowBack(damage, murderer, args);

    protected void ThrowBack(float damage, CharacterCom murderer, Dictionary<string, object>? args)
    {
        if (murderer && args?.ContainsKey(HitMarks.ReBound) != true)
            murderer.characterHealth.Damage(false, percent.Value(skillBase) / 100 * damage + reboundDamage.Value(skillBase), false, user, true, HitMarks.ForReBound);
    }
}
