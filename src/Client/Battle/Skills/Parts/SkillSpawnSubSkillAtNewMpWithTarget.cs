namespace Game;

/// <summary>Spawns another skill for each affected character and aimed at it, at a different mount point of the user.</summary>
public class SkillSpawnSubSkillAtNewMpWithTarget : SkillSpawnSubSkillAtNewMp
{
    protected override void Change(ref SkillInfo use, CharacterCom character)
    {
        base.Change(ref use, character);
        use.target = character;
    }
}
