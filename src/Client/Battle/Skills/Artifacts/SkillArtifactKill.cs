namespace Game;

/// <summary>Kills characters with little life left, if the user's side has an artifact.</summary>
public class SkillArtifactKill : SkillArtifact
{
    [TemplateName("affects")] public SkillAffectIndex _reciveIndex;

    /// <summary>Characters below this percentage of their maximum life are killed.</summary>
    [TemplateName("hpPercent")] public SkillArg damagePercent;

    protected override void OnCreated() => skillBase.doSkillAffectDic[_reciveIndex] += DamageObjectOnce;

    public virtual void DamageObjectOnce(CharacterCom character)
    {
        var health = character.characterHealth;
        if (ArtifactAttr is not null && health.HP < damagePercent.Value(skillBase) * health.HPMax / 100)
            Deal(character, health.HP, true);
    }
}
