namespace Game;

/// <summary>The base of components that heal and show an effect.</summary>
public abstract class SkillCure : SkillStrike
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;

    /// <summary>Shown at the position of the healed character.</summary>
    public SceneObject? cureEffect;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandledoSkillAffect;

    public virtual void HandledoSkillAffect(CharacterCom character) => Cure(character);

    public abstract void Cure(CharacterCom character);

    /// <summary>Computes the cure formula, including its own roll for a critical heal.</summary>
    protected float Formula(CharacterCom character, SkillArg power, out bool critical) =>
        GameFormula.CalcCure(user, skillBase.skillInfo.attackEarning, power.Value(skillBase), character, out critical);

    protected void Cure(CharacterCom character, float life, bool critical = false)
    {
        Heal(character, life, critical);
        character.characterRenderer.ShowAtFeet(cureEffect);
    }
}
