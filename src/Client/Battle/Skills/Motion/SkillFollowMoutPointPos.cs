namespace Game;

/// <summary>Keeps the skill at the user's mount point where it spawned.</summary>
public class SkillFollowMoutPointPos : SkillBaseAssist
{
    public bool FollowRotation;

    protected override void OnFrame()
    {
        var point = skillBase.skillInfo.skillMountPoint;
        if (!point)
            return;
        Place.Position = SkillBase.SpotOf(point);
        if (FollowRotation)
            Place.Rotation = point.Rotation;
        skillBase.Shown.StayBeside();
    }
}
