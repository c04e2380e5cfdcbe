namespace Game;

/// <summary>
/// Affects, if a parameter has a certain value, whom another part of the skill has affected last; else, or when he is dead, an
/// enemy by chance.
/// </summary>
public class SkillAffectSpecificRandomEnemyDelayBySkillArgs : SkillAffectRandomEnemyAtSpawned
{
    public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Arg;
    public float ArgValue, DelayTime;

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
            AffectEnemy(_acceptAffectCom, follow: false);
        else
            AffectRandom();
    }
}
