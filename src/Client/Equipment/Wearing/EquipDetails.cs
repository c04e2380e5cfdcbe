namespace GameUI;

/// <summary>The attributes, skills, suits and gems of a piece, one section below the other. The tip and the comparison show it.</summary>
public sealed class EquipDetails : Component
{
    public Text txtAttr;
    public Text txtEquipSkill;
    public Text txtSuitDesc;
    public Text txtGemTitle;
    public Text txtGemDesc;
    public SceneObject[] goEquipSkill = [];
    public SceneObject[] goSuitDesc = [];

    public void SetData(EquipInfo info)
    {
        txtAttr.Value = Trimmed(info.AttrDesc);
        foreach (var part in goEquipSkill)
            part.Active = info.Skills.Count > 0;
        txtEquipSkill.Value = Trimmed(info.SkillDesc);
        foreach (var part in goSuitDesc)
            part.Active = info.Suit.Count > 0;
        txtSuitDesc.Value = Trimmed(info.SuitDesc);
        txtGemTitle.Value = $"宝石镶嵌（{info.GemStoneNum}/3）";
        txtGemDesc.Value = info.GetTotalGemStoneDesc();
    }

    /// <summary>Drops the last line break, which would leave an empty line in the column. A closing tag may follow it.</summary>
    public static string Trimmed(string lines) => lines.LastIndexOf('\n') is >= 0 and var last ? lines.Remove(last, 1) : lines;
}
