namespace Game;

/// <summary>Deals the extra damage to the enemy with the least life instead of the affected character.</summary>
public class SkillExtraDamageToWhoLowestHp : SkillExtraDamage
{
    public override void DamageObjectOnce(CharacterCom character)
    {
        var weakest = CharacterManager.Ins.FindLowestHealthEnemy(user);
        if (weakest)
            base.DamageObjectOnce(weakest);
    }
}
