namespace Game;

/// <summary>Spawns another skill at each affected character.</summary>
public class SkillSpawnSubSkillAtTarget : SkillSpawnSubSkill
{
    protected override void Change(ref SkillInfo use, CharacterCom character) => use.skillMountPoint = character.transform;
}
