namespace Game;

public class SkillBuffAddDamage : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time, percent, addDamage;
    public bool OnlyAffectMonstor;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
