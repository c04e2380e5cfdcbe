namespace GameUI;

/// <summary>The description of a skill or buff, shown above its icon while the player holds it.</summary>
public sealed class SkillInfoTip : TipUI
{
    /// <summary>How far the tip may stand from the middle, in halves of the screen's height.</summary>
    const float Reach = .25f, ReachOnTelevision = 1.45f;

    /// <summary>Between the tip and its icon.</summary>
    const float Gap = 14;

    public static BaseUIInfo ThisInfo = new(UIType.Tip_SkillInfo, ["UI/Tip/SkillInfoTip"]);

    public Text labDescribe;
    public RectPlace pos;

    Place? anchor;

    public static void Show(BuffInfo ShowSkillInfo, Place ShowTipInfoPos) => Show(ShowSkillInfo.GetDescription(), ShowTipInfoPos);

    public static void Show(string ShowDesc, Place ShowTipInfoPos)
    {
        Close();
        UI.Tip.ShowUI<SkillInfoTip>(ThisInfo, tip => tip.SetData(ShowDesc, ShowTipInfoPos));
    }

    public static void Close()
    {
        if (UI.Ins && UI.Tip.ShowList.Contains(ThisInfo.Type))
            UI.Tip.CloseUI<SkillInfoTip>(ThisInfo);
    }

    public void SetData(string desc, Place anchor)
    {
        this.anchor = anchor;
        var reach = (Client.Config.IsTVMode ? ReachOnTelevision : Reach) * App.Height / 2;
        var at = Place.ToLocal(anchor.Position);
        pos.LocalPosition = new(Math.Clamp(at.X, -reach, reach), at.Y, 0);
        labDescribe.Value = desc;
    }

    /// <summary>An icon that is hidden while it is held is never released.</summary>
    protected override void OnFrame()
    {
        if (!anchor || !anchor.Object.ActiveInTree)
            Close();
        else
            KeepInPicture(anchor);
    }

    /// <summary>Where the picture ends above the icon, the tip hangs below it.</summary>
    void KeepInPicture(Place anchor)
    {
        var needed = ((RectPlace)pos.Child(0)).Height + 2 * Gap;
        var y = Place.ToLocal(anchor.Position).Y;
        if (y + needed > App.Height / 2f && anchor.Parent is RectPlace icon)
            y = Place.ToLocal(icon.ToWorld(new(icon.Area.Center.X, icon.Area.Y))).Y - needed;
        pos.LocalPosition = pos.LocalPosition with { Y = y };
    }
}
