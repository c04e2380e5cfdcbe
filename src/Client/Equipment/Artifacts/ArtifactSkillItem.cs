/*
 * Puts an artifact's main skill on screen. SetInfo stores the skill and calls UpdateSkillInfo,
 * which can be called again by itself when the stored skill changes, though not before SetInfo has
 * stored one.
 */
namespace GameUI;

/// <summary>The main skill of an artifact.</summary>
public class ArtifactSkillItem : Component
{
    public Image iconSprite;
    public Image? imgFrame;
    public Text? txtName;
    public Text? txtDesc;
    public Text? txtCDTime;
    public CharacterSkillInfoButton btnSkillInfo;

    ArtifactSkillInfo skillInfo;

    public virtual void SetInfo(ArtifactInfo? info)
    {
        // Null leaves the skill shown before in place.
        if (info == null)
            return;
        skillInfo = info.MainSkill;
        UpdateSkillInfo();
    }

    public void UpdateSkillInfo()
    {
        iconSprite.Sprite = AtlasManager.GetSprite(skillInfo.Data.Icon!);
        // Needs a skill built with a grade.
        if (imgFrame)
            imgFrame.Sprite = AtlasManager.GetSprite(skillInfo.Grade!.SkillFrame);
        if (txtName)
            txtName.Value = skillInfo.Data.Name ?? "";
        if (txtDesc)
            txtDesc.Value = skillInfo.GetDescription();
        if (txtCDTime)
            txtCDTime.Value = FormattableString.Invariant($"冷却时间：{skillInfo.CDTime:0.##}秒");
        btnSkillInfo.SetData(skillInfo);
    }
}
