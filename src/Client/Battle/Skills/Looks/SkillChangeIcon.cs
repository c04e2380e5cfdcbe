namespace Game;

public class SkillChangeIcon : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public int IconId;
    public SkillArg Time;
    public bool WithOutTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
