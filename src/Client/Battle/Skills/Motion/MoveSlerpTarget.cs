namespace Game;

public class MoveSlerpTarget : SkillBaseAssist
{
    public MountPointType MountPoint;
    public float time = .5f, moveForwardMulti = 10;

    protected override void OnCreated() => throw new NotImplementedException();
}
