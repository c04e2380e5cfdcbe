namespace Game;

public class SkillBuffSprint : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public float time = 1, speed;
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
