namespace Game;

public class Skill_KillCharacter : SkillBaseAssist
{
    public SkillAffectIndex _reciveIndex;
    public bool IsIgnoreImmunity;

    protected override void OnCreated() => throw new NotImplementedException();
}
