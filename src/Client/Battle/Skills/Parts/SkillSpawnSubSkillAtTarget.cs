namespace Game;

public class SkillSpawnSubSkillAtTarget : SkillSpawnSubSkill
{
    protected override void OnCreated() => throw new NotImplementedException();
}
