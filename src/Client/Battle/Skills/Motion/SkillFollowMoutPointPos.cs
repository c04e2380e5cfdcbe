namespace Game;

public class SkillFollowMoutPointPos : SkillBaseAssist
{
    public bool FollowRotation;

    protected override void OnCreated() => throw new NotImplementedException();
}
