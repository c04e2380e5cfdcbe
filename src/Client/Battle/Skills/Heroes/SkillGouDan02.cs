namespace Game;

/// <summary>Makes the user's third skill stronger whenever a hit misses him.</summary>
public class SkillGouDan02 : SkillBaseAssist
{
    /// <summary>Where the skill affects the user then.</summary>
    public SkillAffectIndex AffectIndex;

    /// <summary>More, and which parameter of that skill.</summary>
    public SkillArg Pct, Skill03DamageArg;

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
