/*
 * Affects the user from the spawn event through HandleOnSkillSpawned, which subclasses override to
 * call AffectUser at another time.
 */
namespace Game;

/// <summary>Affects the user at spawn.</summary>
public class SkillAffectUserAtSpawned : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;

    protected override void OnCreated() => skillBase.doSkillSpawned += HandleOnSkillSpawned;

    protected virtual void HandleOnSkillSpawned() => AffectUser();

    protected void AffectUser() => skillBase.Affect(affectIndex, user);
}
