namespace Game;

/// <summary>Kills those who have little life left, if there is an artifact to do it.</summary>
public class SkillArtifactKill : SkillArtifact
{
    public SkillAffectIndex _reciveIndex;

    /// <summary>Per cent of the whole life; who has as much is spared.</summary>
    public SkillArg damagePercent;

    protected override void OnCreated() => skillBase.doSkillAffectDic[_reciveIndex] += DamageObjectOnce;

    public virtual void DamageObjectOnce(CharacterCom character)
    {
        var health = character.characterHealth;
        if (ArtifactAttr is not null && health.HP < damagePercent.Value(skillBase) * health.HPMax / 100)
            Deal(character, health.HP, true);
    }
}
