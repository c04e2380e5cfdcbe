namespace Game;

public class SkillTeleportToTarget : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public bool Front, Behind;
    public float DistanceScale = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
