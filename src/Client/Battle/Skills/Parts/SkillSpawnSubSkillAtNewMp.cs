namespace Game;

public class SkillSpawnSubSkillAtNewMp : SkillSpawnSubSkill
{
    public MountPointType NewMp;

    protected override void OnCreated() => throw new NotImplementedException();
}
