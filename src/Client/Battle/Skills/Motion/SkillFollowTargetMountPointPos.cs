namespace Game;

public class SkillFollowTargetMountPointPos : Component
{
    public CharacterCom? Target;
    public MountPointType MpType;
    public bool FollowRotation;

    protected override void OnCreated() => throw new NotImplementedException();
}
