namespace Game;

/// <summary>The same around the user whenever he begins to strike, by chance.</summary>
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
