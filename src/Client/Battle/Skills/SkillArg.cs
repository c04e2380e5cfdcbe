namespace Game;

/// <summary>
/// A number of a skill component: either fixed or a parameter of the use. Templates write "12.5", or "arg 0" for the first parameter.
/// </summary>
public struct SkillArg : ITemplateValue
{
    int place;

    public float manualValue;

    /// <summary>The index of the parameter, or -1 for the fixed value.</summary>
    public int argIndex { readonly get => place - 1; set => place = value + 1; }

    public static implicit operator SkillArg(float value) => new() { manualValue = value };

    /// <summary>Logs an error and returns -1 when the use lacks the parameter.</summary>
    public readonly float Value(SkillBase skill)
    {
        if (place == 0)
            return manualValue;
        if (place <= skill.skillInfo.args.Length && skill.skillInfo.args[argIndex] is { } value)
            return value;
        var user = skill.skillInfo.user;
        skill.LogError("英雄：{0}，技能：{1}，参数号：{2}，值为NULL，请检查", user ? user.Object : null, skill.Object, place);
        return -1;
    }

    void ITemplateValue.Read(string text)
    {
        if (text.StartsWith("arg "))
            argIndex = int.Parse(text.AsSpan(4));
        else
            manualValue = float.Parse(text);
    }
}
