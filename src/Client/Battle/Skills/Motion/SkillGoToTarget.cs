namespace Game;

/// <summary>The base of components that move the user to the affected character.</summary>
public abstract class SkillGoToTarget : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    /// <summary>
    /// Front stops on the user's side of the target and wins over Behind, the far side. With neither, the user goes to the target's
    /// position.
    /// </summary>
    public bool Front, Behind;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    protected abstract void HandleOnSkillAffect(CharacterCom character);

    protected Vector3 SpotAt(CharacterCom target, float distance)
    {
        Vector3 spot = target.transform.Position, way = spot - user.transform.Position;
        way.Y = 0;
        return Front ? spot - way.Normalized * distance : Behind ? spot + way.Normalized * distance : spot;
    }
}
