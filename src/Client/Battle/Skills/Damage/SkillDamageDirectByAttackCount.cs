namespace Game;

/// <summary>Makes the damage of every n-th attack direct. It counts the attacks of the pooled copy's first user.</summary>
public class SkillDamageDirectByAttackCount : SkillDamageSimple
{
    public SkillArg DirectCount;

    int _count;

    protected override void OnStarted() => user.characterAttack.DoAttack += () => IsDirect = ++_count % (int)DirectCount.Value(skillBase) == 0;
}
