namespace Game;

public class SkillBuffFaint : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg faintTime;
    public string buffEffect = "faintEffect_yellow";
    public int IconId;
    public bool enableLevelControl;
    public SkillArg hitLevel, hitRate;
    public FaintType faintType;
    public bool showHud = true;

    protected override void OnCreated() => throw new NotImplementedException();
}
