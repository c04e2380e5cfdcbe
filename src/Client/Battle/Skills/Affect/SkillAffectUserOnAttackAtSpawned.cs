namespace Game;

/// <summary>Has a chance to affect the user at the start of each attack.</summary>
public class SkillAffectUserOnAttackAtSpawned : SkillBaseAssist
{
    public SkillArg rate;
    [TemplateName("affects")] public SkillAffectIndex affectIndex;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += () => user.characterAttack.DoAttack += HandleOnUserAttack;
        skillBase.doSkillDespawn += () => user.characterAttack.DoAttack -= HandleOnUserAttack;
    }

    protected virtual void HandleOnUserAttack()
    {
        if (!Happens(rate))
            return;
        ShowSkillName();
        skillBase.Affect(affectIndex, user);
    }
}
