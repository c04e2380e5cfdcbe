namespace Game;

/// <summary>Spawns the other skill at a different mount point, with the affected character as its target.</summary>
public class SkillSpawnSubSkillAtNewMpWithTarget : SkillSpawnSubSkillAtNewMp
{
    protected override void Change(ref SkillInfo use, CharacterCom character)
    {
        base.Change(ref use, character);
        use.target = character;
    }
}
