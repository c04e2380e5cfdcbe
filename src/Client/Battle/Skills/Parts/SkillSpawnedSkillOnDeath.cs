namespace Game;

public class SkillSpawnedSkillOnDeath : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillBase Skill;

    protected override void OnCreated() => throw new NotImplementedException();
}
