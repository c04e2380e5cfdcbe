namespace Game;

public class SkillSprintToTarget : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public float MoveTime;
    public bool Front, Behind;

    protected override void OnCreated() => throw new NotImplementedException();
}
