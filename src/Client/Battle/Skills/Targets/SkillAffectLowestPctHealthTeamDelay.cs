namespace Game;

public class SkillAffectLowestPctHealthTeamDelay : SkillAffectLowest
{
    protected override CharacterCom? Find() => CharacterManager.Ins.FindLowestPctHealthTeam(user);
}
