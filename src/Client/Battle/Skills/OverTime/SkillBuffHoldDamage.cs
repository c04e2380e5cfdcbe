namespace Game;

public class SkillBuffHoldDamage : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg damage, interval, time;
    public bool customSeparate;
    public int separate = 1;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
