namespace Game;

/// <summary>Brings the user to whom the skill affects.</summary>
public abstract class SkillGoToTarget : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    /// <summary>On the user's side of the target, which goes before, or on the far side; else on the very spot.</summary>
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
