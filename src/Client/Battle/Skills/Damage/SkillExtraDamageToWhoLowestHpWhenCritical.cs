namespace Game;

/// <summary>After a critical hit, deals extra damage to the enemy with the least life.</summary>
public class SkillExtraDamageToWhoLowestHpWhenCritical : SkillExtraDamageToWhoLowestHp
{
    public override void DamageObjectOnce(CharacterCom character)
    {
        if (skillBase.Critial)
            base.DamageObjectOnce(character);
    }
}
