namespace Game;

/// <summary>For parts that cure and show it.</summary>
public abstract class SkillCure : SkillStrike
{
    public SkillAffectIndex affectIndex;

    /// <summary>Shown where the cured one stands.</summary>
    public SceneObject? cureEffect;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandledoSkillAffect;

    public virtual void HandledoSkillAffect(CharacterCom character) => Cure(character);

    public abstract void Cure(CharacterCom character);

    /// <summary>What the formula says. It rolls for a critical cure.</summary>
    protected float Formula(CharacterCom character, SkillArg power, out bool critical) =>
        GameFormula.CalcCure(user, skillBase.skillInfo.attackEarning, power.Value(skillBase), character, out critical);

    protected void Cure(CharacterCom character, float life, bool critical = false)
    {
        Heal(character, life, critical);
        if (cureEffect)
            Pool.SpawnEffect(cureEffect, character.transform.Position, Quaternion.Identity);
    }
}
