/*
 * Formats the cooldown and kind lines with green values; seconds keep at most one decimal, so 8
 * stays 8 and 7.5 stays 7.5.
 */
namespace GameUI;

/// <summary>The lines that the skill screens share.</summary>
static class SkillTexts
{
    public static string CoolDown(SkillInfo skill) => CoolDown(skill.CDTime);
    public static string CoolDown(float seconds) => $"冷却时间：{Colored.DarkGreen($"{seconds:0.#}秒")}";
    public static string Kind(SkillInfo skill) => $"技能类型：{Colored.DarkGreen(skill.Data.Initiative ? "主动" : "被动")}";
}
