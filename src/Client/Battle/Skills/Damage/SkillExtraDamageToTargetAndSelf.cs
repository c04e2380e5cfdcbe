namespace Game;

/// <summary>Deals the same extra damage to the target and to the user.</summary>
public class SkillExtraDamageToTargetAndSelf : SkillExtraDamage
{
    public override void DamageObjectOnce(CharacterCom character)
    {
        var extra = Extra(character);
        DealExtra(character, extra);
        DealExtra(user, extra);
    }
}
