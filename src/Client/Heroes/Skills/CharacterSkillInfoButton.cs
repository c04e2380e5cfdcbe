namespace GameUI;

/// <summary>Shows the description of a skill while it is held.</summary>
public sealed class CharacterSkillInfoButton : Component, IPointerDown, IPointerUp
{
    /// <summary>Where the tip stands.</summary>
    public RectPlace pos;

    SkillInfo? info;

    public void SetData(SkillInfo info)
    {
        this.info = info;
        HoldTip.HookFocus(Object, Press, SkillInfoTip.Close);
    }

    public void OnPointerDown(PointerEvent e) => Press();

    public void OnPointerUp(PointerEvent e)
    {
        SkillInfoTip.Close();
        HoldTip.ExplainTap(e);
    }

    void Press()
    {
        if (info != null)
            SkillInfoTip.Show(info, pos);
    }
}
