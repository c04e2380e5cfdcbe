namespace Game;

/// <summary>Deals extra damage after a critical hit.</summary>
public class SkillExtraDamageWhenCritical : SkillExtraDamage
{
    public override void DamageObjectOnce(CharacterCom character)
    {
        if (skillBase.Critial)
            base.DamageObjectOnce(character);
    }
}
