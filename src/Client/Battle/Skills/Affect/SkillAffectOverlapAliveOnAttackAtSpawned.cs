namespace Game;

/// <summary>Has a chance to affect the characters around the user at the start of each attack.</summary>
public class SkillAffectOverlapAliveOnAttackAtSpawned : SkillAffectOverlapAlive
{
    public SkillArg rate;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += () => user.characterAttack.DoAttack += HandleOnUserAttack;
        skillBase.doSkillDespawn += () => user.characterAttack.DoAttack -= HandleOnUserAttack;
    }

    protected virtual void HandleOnUserAttack()
    {
        if (!Happens(rate))
            return;
        Place.Position = user.transform.Position;
        ShowSkillName();
        OnSkillAffect();
    }
}
