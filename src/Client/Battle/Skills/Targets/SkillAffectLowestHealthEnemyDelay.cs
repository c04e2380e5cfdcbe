namespace Game;

/// <summary>After a delay, affects the enemy with the least life.</summary>
public class SkillAffectLowestHealthEnemyDelay : SkillAffectLowest
{
    protected override CharacterCom? Find() => CharacterManager.Ins.FindLowestHealthEnemy(user);
}
