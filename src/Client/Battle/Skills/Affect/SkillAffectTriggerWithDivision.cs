namespace Game;

public class SkillAffectTriggerWithDivision : SkillAffectTriggerAlive
{
    public SkillAffectIndex AnotherAffectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
