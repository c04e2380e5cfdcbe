namespace Game;

/// <summary>After a delay, affects the ally with the lowest share of its life.</summary>
public class SkillAffectLowestPctHealthTeamDelay : SkillAffectLowest
{
    protected override CharacterCom? Find() => CharacterManager.Ins.FindLowestPctHealthTeam(user);
}
