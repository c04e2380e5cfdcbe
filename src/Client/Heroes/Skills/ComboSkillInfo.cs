/*
 * Pairs a combo with its skill as a buff, whose level is computed once, on construction.
 */
namespace GameClient;

/// <summary>An active combo.</summary>
public class ComboSkillInfo(ComboSkillData data)
{
    public readonly ComboSkillData ComboSkillData = data;
    public readonly BuffInfo SkillInfo = new(data.Skill, data.Level);

    public ComboSkillInfo(int id) : this(Client.Skill.GetComboSkillData(id)!) { }
}
