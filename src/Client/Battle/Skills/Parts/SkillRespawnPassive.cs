namespace Game;

/// <summary>Gives the user his life back when he would die, if a skill of his is ready; he casts it then.</summary>
public class SkillRespawnPassive : SkillBaseAssist
{
    /// <summary>The life he gets: per cent of the whole, and an amount.</summary>
    public SkillArg Pct, value;

    /// <summary>The skill that he needs.</summary>
    public int skillAnimationIndex = 2;
    public SceneObject? subEffect;
    public bool canOnlyUseOnce = true;

    /// <summary>Seconds without damage.</summary>
    public float immunityTime = 4;

    bool alreadyUsed;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += HandleOnSkillSpawned;
        skillBase.doSkillDespawn += () => user.characterHealth.doPreDeath -= OnPreDeath;
    }

    void HandleOnSkillSpawned()
    {
        alreadyUsed = false;
        user.characterHealth.doPreDeath += OnPreDeath;
    }

    bool OnPreDeath()
    {
        var skills = user.characterSkill;
        if (canOnlyUseOnce && alreadyUsed || skillAnimationIndex >= skills.skillSlots.Count || !skills.skillSlots[skillAnimationIndex].Useable)
            return false;
        alreadyUsed = true;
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
