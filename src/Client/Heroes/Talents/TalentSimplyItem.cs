/*
 * Shows a talent as an icon with its frame, name and level, and opens a tip with the effect on a
 * press or on focus. SetData fills the icon and hooks the focus; OnDisabled takes the hook away.
 * The pictures and the level text change only with SetData, while ShowEffect reads the effect anew
 * each time.
 */
namespace GameUI;

/// <summary>A small talent icon that shows the talent's effect while it is held.</summary>
public sealed class TalentSimplyItem : Component, IPointerDown, IPointerUp
{
    public Image imgIcon;
    public Image imgFrame;
    public Text txtName;
    public Text txtLevel;

    /// <summary>Where the tip stands.</summary>
    public RectPlace traShow;

    TalentInfo? info;

    public void SetData(TalentInfo? talent)
    {
        // Null leaves the earlier talent on show.
        if (talent == null)
            return;
        info = talent;
        imgIcon.Sprite = AtlasManager.GetSprite(talent.Data.Icon);
        imgFrame.Sprite = AtlasManager.GetSprite(talent.LevelData.Frame);
        txtName.Value = talent.Data.Name ?? "";
        txtLevel.Value = $"Lv.{talent.Level}";
        HoldTip.HookFocus(Object, ShowEffect, SkillInfoTip.Close);
    }

    protected override void OnDisabled() => HoldTip.UnhookFocus(Object);

    public void OnPointerDown(PointerEvent e) => ShowEffect();

    public void OnPointerUp(PointerEvent e)
    {
        SkillInfoTip.Close();
        HoldTip.ExplainTap(e);
    }

    void ShowEffect()
    {
        // A press may come before SetData has given a talent.
        if (info != null)
            SkillInfoTip.Show(info.attrName, traShow);
    }
}
