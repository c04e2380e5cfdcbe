namespace Game;

/// <summary>
/// If <see cref="Arg"/> equals <see cref="ArgValue"/>, affects the character that another component affected last. Otherwise, or if
/// that one is dead, it affects a random enemy.
/// </summary>
public class SkillAffectSpecificRandomEnemyDelayBySkillArgs : SkillAffectRandomEnemyAtSpawned
{
    public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Arg;
    public float ArgValue;
    [TemplateName("delay")] public float DelayTime;

    CharacterCom? _acceptAffectCom;
    Countdown wait;

    protected override void OnCreated()
    {
        skillBase.doSkillAffectDic[AcceptAffectIndex] += HandleOnSkillAcceptAffect;
        base.OnCreated();
    }

    void HandleOnSkillAcceptAffect(CharacterCom character) => _acceptAffectCom = character;

    protected override void skillBase_doSkillSpawned() => wait.Start(DelayTime);

    protected override void OnFrame()
    {
        if (!wait.Ends())
            return;
        if (IsEqual(Arg, ArgValue) && IsAlive(_acceptAffectCom))
            AffectEnemy(_acceptAffectCom);
        else
            AffectRandom();
    }
}
