namespace Game;

/// <summary>Hits the enemy with the least life, whomever the skill affects.</summary>
public class SkillExtraDamageToWhoLowestHp : SkillExtraDamage
{
    public override void DamageObjectOnce(CharacterCom character)
    {
        var weakest = CharacterManager.Ins.FindLowestHealthEnemy(user);
        if (weakest)
            base.DamageObjectOnce(weakest);
    }
}
