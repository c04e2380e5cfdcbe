namespace Game;

public class SkillPullTarget : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public float Time;

    protected override void OnCreated() => throw new NotImplementedException();
}
