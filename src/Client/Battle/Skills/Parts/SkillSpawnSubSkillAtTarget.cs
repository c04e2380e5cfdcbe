namespace Game;

/// <summary>The other skill begins where he stands whom this one has affected.</summary>
public class SkillSpawnSubSkillAtTarget : SkillSpawnSubSkill
{
    protected override void Change(ref SkillInfo use, CharacterCom character) => use.skillMountPoint = character.transform;
}
