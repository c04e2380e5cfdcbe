namespace Game;

public class SkillSpawnSubSkillAtNewMpWithTarget : SkillSpawnSubSkillAtNewMp
{
    protected override void OnCreated() => throw new NotImplementedException();
}
