namespace GameClient;

/// <summary>A snapshot of a hero before or after a rating-up.</summary>
public class HeroRatingState
{
    public int Rating;
    public int BattlePoint;
    public PrimaryAttr Attr;
    public List<SkillInfo> NewSkill = [];
}
