namespace Game;

/// <summary>Damage that is direct after each so-manieth attack of the first one who uses this copy, until his next.</summary>
public class SkillDamageDirectByAttackCount : SkillDamageSimple
{
    public SkillArg DirectCount;

    int _count;

    protected override void OnStarted() => user.characterAttack.DoAttack += () => IsDirect = ++_count % (int)DirectCount.Value(skillBase) == 0;
}
