namespace Game;

public class SkillBuffSarcasm : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time;
    public string buffEffect = "";
    public int IconId;
    public bool enableLevelControl = true;
    public SkillArg hitLevel, hitRate;

    protected override void OnCreated() => throw new NotImplementedException();
}
