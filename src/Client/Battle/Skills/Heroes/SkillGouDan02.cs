namespace Game;

/// <summary>Strengthens the user's third skill whenever the user dodges.</summary>
public class SkillGouDan02 : SkillBaseAssist
{
    /// <summary>The index at which the user is affected after a dodge.</summary>
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    /// <summary>The growth in per cent, and the parameter of the other skill that grows.</summary>
    [TemplateName("percent")] public SkillArg Pct;
    public SkillArg Skill03DamageArg;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += DoSkillSpawned;
        skillBase.doSkillDespawn += DoSkillDespawn;
    }

    void DoSkillSpawned() => user.characterHealth.DoDodge += OnDodge;
    void DoSkillDespawn() => user.characterHealth.DoDodge -= OnDodge;

    void OnDodge()
    {
        user.characterSkill.skillSlots[2].args[Skill03DamageArg.argIndex] *= 1 + Pct.Value(skillBase) * .01f;
        skillBase.Affect(AffectIndex, user);
        HUDText.SpawnBuff(user, "人剑合一");
    }
}
