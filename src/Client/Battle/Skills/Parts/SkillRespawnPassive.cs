namespace Game;

/// <summary>Revives the user at 0 life if a certain skill is ready, and casts that skill.</summary>
public class SkillRespawnPassive : SkillBaseAssist
{
    const string Risen = "Risen";

    /// <summary>The restored life in per cent of the maximum and as a flat amount.</summary>
    [TemplateName("percent")] public SkillArg Pct;
    public SkillArg value;

    /// <summary>The slot of the skill that must be ready.</summary>
    [TemplateName("skillIndex")] public int skillAnimationIndex = 2;
    public SceneObject? subEffect;
    public bool canOnlyUseOnce = true;

    /// <summary>Seconds of immunity after the revival.</summary>
    public float immunityTime = 4;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += () => user.characterHealth.doPreDeath += OnPreDeath;
        skillBase.doSkillDespawn += () => user.characterHealth.doPreDeath -= OnPreDeath;
    }

    bool OnPreDeath()
    {
        var skills = user.characterSkill;
        // The fighter remembers it, because the skill begins anew when a piece of equipment is changed during the fight.
        if (canOnlyUseOnce && user.characterState.GetCustomValue(Risen, false) || skillAnimationIndex >= skills.skillSlots.Count || !skills.skillSlots[skillAnimationIndex].Useable)
            return false;
        user.characterState.SetCustomValue(Risen, true);
        BuffImmunity.Immunity(user, immunityTime, 100, 0, "", 0);
        var health = user.characterHealth;
        health.HP = health.HPMax * Pct.Value(skillBase) / 100 + value.Value(skillBase);
        skills.InteruptSkill();
        skills.UseSkill(skillAnimationIndex, Vector3.Zero, false, null, null);
        if (subEffect)
            Pool.SpawnEffect(subEffect, user.transform.Position);
        return true;
    }
}
