/*
 * Shows a combo skill and opens the shared skill tip while the icon is pressed or focused. SetData
 * must come first, since Press does nothing without a skill.
 */
namespace GameUI;

/// <summary>The icon of a combo skill with its level. It shows the description while it is held.</summary>
public sealed class ComboBuffIcon : Component, IPointerDown, IPointerUp
{
    public Image imgIcon;
    public Text txtLevel;
    public RectPlace tipPos;

    BuffInfo? info;
    /// <summary>
    /// True while this icon has a tip open, so that Release does not close a tip that another icon
    /// has opened.
    /// </summary>
    bool isHeld;

    public static ComboBuffIcon Instantiate(Place parent) => UI.LoadInstance(parent, "UI/Item/ComboBuffIcon").Get<ComboBuffIcon>()!;

    public void SetData(BuffInfo info)
    {
        this.info = info;
        Object.Name = $"{info.Data.ID}";
        txtLevel.Value = $"{info.Level}";
        imgIcon.Sprite = AtlasManager.GetSprite(info.Data.Icon!);
        HoldTip.HookFocus(Object, Press, Release);
    }

    public void OnPointerDown(PointerEvent e) => Press();

    public void OnPointerUp(PointerEvent e)
    {
        Release();
        HoldTip.ExplainTap(e);
    }

    protected override void OnDisabled()
    {
        // An icon that is hidden while pressed may get no release, so the tip is closed here.
        HoldTip.UnhookFocus(Object);
        Release();
    }

    void Press()
    {
        isHeld = info != null;
        if (info != null)
            SkillInfoTip.Show(info, tipPos);
    }

    void Release()
    {
        if (isHeld)
            SkillInfoTip.Close();
        isHeld = false;
    }
}
