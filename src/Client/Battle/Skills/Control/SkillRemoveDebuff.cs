namespace Game;

public class SkillRemoveDebuff : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
