namespace Game;

public class SkillAddSimpleSlienceBuff : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time;
    public SlienceType Type;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
