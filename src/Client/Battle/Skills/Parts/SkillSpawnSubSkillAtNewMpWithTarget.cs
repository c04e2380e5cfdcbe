namespace Game;

/// <summary>And it goes for whom this one has affected.</summary>
public class SkillSpawnSubSkillAtNewMpWithTarget : SkillSpawnSubSkillAtNewMp
{
    protected override void Change(ref SkillInfo use, CharacterCom character)
    {
        base.Change(ref use, character);
        use.target = character;
    }
}
