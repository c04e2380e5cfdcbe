namespace Game;

public class SkillSetAttackTarget : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
