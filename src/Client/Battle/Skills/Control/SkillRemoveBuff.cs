namespace Game;

public class SkillRemoveBuff : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
