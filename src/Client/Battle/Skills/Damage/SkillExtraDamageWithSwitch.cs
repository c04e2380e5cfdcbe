namespace Game;

/// <summary>Deals extra damage once each time another component enables this one.</summary>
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
