namespace Game;

public class SkillAddSimpleSlienceBuffWithSpeSkillImmunity : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time;
    public SlienceType Type;
    public float extendTime;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
