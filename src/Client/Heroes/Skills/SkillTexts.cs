namespace GameUI;

/// <summary>The lines and colours that the skill screens share.</summary>
static class SkillTexts
{
    public static string CoolDown(SkillInfo skill) => $"冷却时间：{DarkGreen($"{SkillData.Short(skill.CDTime)}秒")}";
    public static string Kind(SkillInfo skill) => $"技能类型：{DarkGreen(skill.Data.Initiative ? "主动" : "被动")}";

    public static string Green(string text) => UIData.StrColorGreen + text + UIData.StrColorEnd;
    public static string DarkGreen(string text) => UIData.StrColorDarkGreen + text + UIData.StrColorEnd;
}
