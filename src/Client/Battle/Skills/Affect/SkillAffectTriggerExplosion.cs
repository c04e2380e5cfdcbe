namespace Game;

/// <summary>When another component first affects a character, ends the skill and affects everybody within a radius.</summary>
public class SkillAffectTriggerExplosion : SkillAffectArea
{
    /// <summary>Not read: an explosion always ends the skill.</summary>
    public bool despawnAfterTrigger;
    public bool hitEffectOnTarget;
    public float radius = 5;

    /// <summary>The index that triggers the explosion, and the index at which the explosion affects.</summary>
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
            ShowHit();
        skillBase.Despawn();
        FindAround(Place.Position, radius);
        for (var i = 0; i < found.Count; i++)
            skillBase.Affect(affectIndex_invoke, found[i]);
    }
}
