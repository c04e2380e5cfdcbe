namespace Game;

/// <summary>When another part of the skill affects somebody, the skill ends and affects all around it; once in a use.</summary>
public class SkillAffectTriggerExplosion : SkillAffectArea
{
    /// <summary>It always does.</summary>
    public bool despawnAfterTrigger;
    public bool hitEffectOnTarget;
    public float radius = 5;

    /// <summary>What sets it off, and what it does.</summary>
    public SkillAffectIndex affectIndex_reg, affectIndex_invoke;

    bool alreadyExplosion;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex_reg] += HandledoSkillAffect;
    protected override void OnEnabled() => alreadyExplosion = false;

    void HandledoSkillAffect(CharacterCom character)
    {
        if (alreadyExplosion)
            return;
        alreadyExplosion = true;
        if (hitEffectOnTarget)
            ShowHitOn(character, MountPointType.Body);
        else
            ShowHit(Place.Position);
        skillBase.Despawn();
        FindAround(Place.Position, radius);
        for (var i = 0; i < found.Count; i++)
            skillBase.Affect(affectIndex_invoke, found[i]);
    }
}
