namespace Game;

/// <summary>The base of components that move the user to the affected character.</summary>
public abstract class SkillGoToTarget : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    /// <summary>
    /// Front stops on the user's side of the target and wins over Behind, the far side. With neither, the user goes to the target's
    /// position.
    /// </summary>
    public bool Front, Behind;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    protected abstract void HandleOnSkillAffect(CharacterCom character);

    /// <summary>Nobody could reach a user beyond the court, so the spot is moved to its rim.</summary>
    protected Vector3 SpotAt(CharacterCom target, float distance)
    {
        const float farthest = 20;
        Vector3 spot = target.transform.Position, way = spot - user.transform.Position;
        way.Y = 0;
        if (Front || Behind)
            spot += way.Normalized * (Front ? -distance : distance);
        return Navigation.Nearest(spot, farthest, out var ground, user.characterControl.agent.Areas) ? ground : spot;
    }
}
