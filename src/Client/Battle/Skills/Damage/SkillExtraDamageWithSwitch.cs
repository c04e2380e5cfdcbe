namespace Game;

/// <summary>Hits once, whenever another part has switched it on.</summary>
public class SkillExtraDamageWithSwitch : SkillExtraDamage
{
    public override void HandledoSkillAffect(CharacterCom character)
    {
        if (!Enable)
            return;
        base.HandledoSkillAffect(character);
        Enable = false;
    }
}
