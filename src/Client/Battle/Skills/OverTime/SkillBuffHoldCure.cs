namespace Game;

public class SkillBuffHoldCure : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg power, interval, time;
    public int separate = 1;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
