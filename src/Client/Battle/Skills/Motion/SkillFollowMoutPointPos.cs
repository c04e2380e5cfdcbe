namespace Game;

/// <summary>Stays at the point of the user at which the skill began.</summary>
public class SkillFollowMoutPointPos : SkillBaseAssist
{
    public bool FollowRotation;

    protected override void OnFrame()
    {
        var point = skillBase.skillInfo.skillMountPoint;
        if (!point)
            return;
        Place.Position = point.Position;
        if (FollowRotation)
            Place.Rotation = point.Rotation;
    }
}
