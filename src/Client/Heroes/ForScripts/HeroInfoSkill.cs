namespace GameUI;

/// <summary>The parts of a skill panel, for scripts.</summary>
public class HeroInfoSkill : Component
{
    public Text labSkillPoint;
    public TweenScale tweSkillPoint;
    public List<Component> skill = [];
}
