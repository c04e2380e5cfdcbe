namespace GameClient;

/// <summary>The special skill of a hero.</summary>
public partial class HeroSpecialSkillInfo(int grade, HeroInfo hero)
{
    public readonly HeroInfo Hero = hero;
    public int Grade = grade;

    public HeroSpecialSkillData? Data => Client.Skill.GetSpecialSkillData(Grade);

    /// <summary>None at the highest grade.</summary>
    public HeroSpecialSkillData? NextData => Client.Skill.GetSpecialSkillData(Grade + 1);
}
