namespace Game;

/// <summary>Spawns the other skill at a different mount point of the user.</summary>
public class SkillSpawnSubSkillAtNewMp : SkillSpawnSubSkill
{
    public MountPointType NewMp;

    protected override void Change(ref SkillInfo use, CharacterCom character) =>
        use.skillMountPoint = user.characterSkill.mountPointsDic[NewMp];
}
