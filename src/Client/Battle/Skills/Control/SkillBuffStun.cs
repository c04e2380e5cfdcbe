namespace Game;

public class SkillBuffStun : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public string buffEffect = "";
    public int IconId;
    public bool enableLevelControl = true;
    public SkillArg hitLevel, hitRate;

    protected override void OnCreated() => throw new NotImplementedException();
}
