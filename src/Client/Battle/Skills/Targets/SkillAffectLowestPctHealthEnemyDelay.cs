namespace Game;

/// <summary>After a delay, affects the enemy with the lowest share of its life.</summary>
public class SkillAffectLowestPctHealthEnemyDelay : SkillAffectLowest
{
    protected override CharacterCom? Find() => CharacterManager.Ins.FindLowestPctHealthEnemy(user);
}
