namespace Game;

/// <summary>Spawns another skill for each affected character, at a different mount point of the user.</summary>
public class SkillSpawnSubSkillAtNewMp : SkillSpawnSubSkill
{
    [TemplateName("point")] public MountPointType NewMp;

    protected override void Change(ref SkillInfo use, CharacterCom character) =>
        use.skillMountPoint = user.characterSkill.mountPointsDic[NewMp];
}
