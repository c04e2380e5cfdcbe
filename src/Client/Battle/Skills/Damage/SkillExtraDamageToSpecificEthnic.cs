/*
 * Filters by character type before the inherited handler runs, so a mismatch never reaches the
 * damage calculation in DamageObjectOnce.
 */
namespace Game;

/// <summary>Deals extra damage to one race.</summary>
public class SkillExtraDamageToSpecificEthnic : SkillExtraDamage
{
    public EthincType EthnicType;

    public override void HandledoSkillAffect(CharacterCom character)
    {
        if (IsOf(character, EthnicType))
            base.HandledoSkillAffect(character);
    }
}
