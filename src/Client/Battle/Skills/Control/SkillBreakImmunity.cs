namespace Game;

public class SkillBreakImmunity : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
