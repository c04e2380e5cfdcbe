namespace Game;

public class SkillPositionToTarget : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
