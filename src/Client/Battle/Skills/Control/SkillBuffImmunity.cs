namespace Game;

public class SkillBuffImmunity : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time, immunityLevel, ReduceDamage;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
