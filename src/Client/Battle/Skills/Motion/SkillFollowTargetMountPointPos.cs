namespace Game;

/// <summary>Keeps an effect at a point of a fighter, whom its maker names.</summary>
public class SkillFollowTargetMountPointPos : Component
{
    public CharacterCom? Target;
    public MountPointType MpType;
    public bool FollowRotation;

    protected override void OnFrame()
    {
        if (!Target)
            return;
        var point = Target.characterSkill.mountPointsDic[MpType];
        Place.Position = point.Position;
        if (FollowRotation)
            Place.Rotation = point.Rotation;
    }
}
