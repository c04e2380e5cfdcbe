namespace Game;

/// <summary>Hits the user as hard as the target.</summary>
public class SkillExtraDamageToTargetAndSelf : SkillExtraDamage
{
    public override void DamageObjectOnce(CharacterCom character)
    {
        var extra = Extra(character);
        DealExtra(character, extra);
        DealExtra(user, extra);
    }
}
