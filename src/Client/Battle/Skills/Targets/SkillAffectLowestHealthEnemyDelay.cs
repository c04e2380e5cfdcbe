namespace Game;

public class SkillAffectLowestHealthEnemyDelay : SkillAffectLowest
{
    protected override CharacterCom? Find() => CharacterManager.Ins.FindLowestHealthEnemy(user);
}
