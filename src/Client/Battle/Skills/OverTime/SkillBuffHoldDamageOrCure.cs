namespace Game;

public class SkillBuffHoldDamageOrCure : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg damageRate, damage, interval, time;
    public int separate = 1;
    public SkillArg curePct;
    public float damagePower;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
