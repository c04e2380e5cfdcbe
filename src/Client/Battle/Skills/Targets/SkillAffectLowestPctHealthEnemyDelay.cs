namespace Game;

public class SkillAffectLowestPctHealthEnemyDelay : SkillAffectLowest
{
    protected override CharacterCom? Find() => CharacterManager.Ins.FindLowestPctHealthEnemy(user);
}
