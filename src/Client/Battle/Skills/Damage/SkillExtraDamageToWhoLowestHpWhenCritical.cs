namespace Game;

/// <summary>Only after a critical hit.</summary>
public class SkillExtraDamageToWhoLowestHpWhenCritical : SkillExtraDamageToWhoLowestHp
{
    public override void DamageObjectOnce(CharacterCom character)
    {
        if (skillBase.Critial)
            base.DamageObjectOnce(character);
    }
}
