namespace Game;

/// <summary>Spawns the other skill at the affected character.</summary>
public class SkillSpawnSubSkillAtTarget : SkillSpawnSubSkill
{
    protected override void Change(ref SkillInfo use, CharacterCom character) => use.skillMountPoint = character.transform;
}
