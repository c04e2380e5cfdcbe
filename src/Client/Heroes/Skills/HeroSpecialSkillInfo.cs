using System.Text;

namespace GameClient;

/// <summary>The special skill of a hero. Its grade rises when the hero's other skills are high enough.</summary>
public class HeroSpecialSkillInfo : NotifySource
{
    /// <summary>Null for a special skill that was read from JSON.</summary>
    public readonly HeroInfo Hero;
    public int Grade;

    public HeroSpecialSkillInfo(int grade, HeroInfo hero)
    {
        Grade = grade;
        Hero = hero;
    }

    public HeroSpecialSkillInfo(JObject json) => Grade = json["Grade"].OptInt(0);
    public HeroSpecialSkillInfo(JArray json) => Grade = json[0].OptInt(0);

    public HeroSpecialSkillData? Data => Client.Skill.GetSpecialSkillData(Grade);

    /// <summary>Null at the highest grade.</summary>
    public HeroSpecialSkillData? NextData => Client.Skill.GetSpecialSkillData(Grade + 1);

    /// <summary>The first item that the player has too little of for the next grade.</summary>
    public ItemAmount? NeedItem => Data?.NeedItems.Find(need => need.Data.NowAmount < need.Amount);

    /// <summary>There is a next grade and the hero's skills are high enough for it. Items are not looked at.</summary>
    public bool CanUpgrade
    {
        get
        {
            if (NextData == null)
                return false;
            foreach (var skill in Hero.Skills)
                if (skill.BaseLevel < NeededLevel(skill))
                    return false;
            return true;
        }
    }

    /// <summary>The skill levels that the next grade needs, one a line.</summary>
    public string UpgradeDesc
    {
        get
        {
            if (NextData == null)
                return "";
            var text = new StringBuilder("解锁条件：");
            foreach (var skill in Hero.Skills)
            {
                if (NeededLevel(skill) is not { } level)
                    continue;
                var need = $"{skill.Data.Name} 等级{level}";
                text.Append('\n').Append(skill.BaseLevel < level ? $"{need}（未达成）" : Colored.DarkGreen($"{need}（已达成）"));
            }
            return text.ToString();
        }
    }

    int? NeededLevel(SkillInfo skill) => Data!.NeedSkillLevel.TryGetValue(skill.Index, out var level) ? level : null;

    protected override bool IsLit => CanUpgrade && Client.Hero.GetSkillFunc is { Unlocked: true };
    protected override NotifyMark?[] ParentMarks => [Hero.SpecialSkillNotifyMark];

    public JObject ToJson() => new() { ["Grade"] = Grade };
}
