namespace Game;

public class MoveUserSlerpTarget : SkillBaseAssist
{
    public MountPointType MountPoint;
    public float Time = .5f, MoveForwardMulti = 10;

    protected override void OnCreated() => throw new NotImplementedException();
}
