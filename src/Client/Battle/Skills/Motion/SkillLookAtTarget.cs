namespace Game;

public class SkillLookAtTarget : SkillBaseAssist
{
    public SkillAffectIndex AffecIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
