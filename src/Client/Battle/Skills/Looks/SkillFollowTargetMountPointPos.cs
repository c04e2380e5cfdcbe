namespace Game;

/// <summary>Keeps an effect at a mount point of a fighter. The code that spawns the effect sets the fighter.</summary>
public class SkillFollowTargetMountPointPos : Component
{
    public CharacterCom? Target;
    public MountPointType MpType;
    public bool FollowRotation;

    /// <summary>The way from the point to the effect.</summary>
    internal Vector3 Beside;

    protected override void OnFrame()
    {
        if (!Target)
            return;
        var point = Target.characterSkill.mountPointsDic[MpType];
        Place.Position = point.Position + Beside;
        if (FollowRotation)
            Place.Rotation = point.Rotation;
    }

    /// <summary>The next use of the pooled effect may stand for itself.</summary>
    protected override void OnDisabled() => Target = null;
}
