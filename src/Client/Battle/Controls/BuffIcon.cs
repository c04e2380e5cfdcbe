namespace GameUI;

/// <summary>A buff of the account or the team. Its tip shows while it is pressed or has the focus.</summary>
public class BuffIcon : Component, IPointerDown, IPointerUp
{
    public Place tipPos;
    public Image imgIcon;
    public Text txtLevel;

    public BuffInfo? Info { get; private set; }

    public static BuffIcon Instantiate(Place parent) =>
        UI.CopyInstance(parent, UResources.Load<SceneObject>("UI/Item/BuffIcon")!).Get<BuffIcon>()!;

    /// <summary>Returns a copy under the same parent.</summary>
    public static BuffIcon Instantiate(BuffIcon original, Vector3 localPosition)
    {
        var copy = UI.CopyInstance(original.Place.Parent!, original.Object);
        copy.Place.LocalPosition = localPosition;
        copy.Active = true;
        return copy.Get<BuffIcon>()!;
    }

    public void SetData(BuffInfo info)
    {
        Info = info;
        imgIcon.Sprite = AtlasManager.GetSprite(info.Data.Icon!);
        txtLevel.Value = $"{info.Level}";
        FollowFocus();
    }

    protected override void OnEnabled() => FollowFocus();
    protected override void OnDisabled() => HoldTip.UnhookFocus(Object);

    /// <summary>The effect of a potion can end while its icon is shown.</summary>
    protected override void OnFrame()
    {
        if (Info is { EndTime: > 0 and var end } && Client.System.NowTimeStamp >= end)
            Object.Active = false;
    }

    void FollowFocus() => HoldTip.HookFocus(Object, ShowTip, SkillInfoTip.Close);

    public void OnPointerDown(PointerEvent e) => ShowTip();

    public void OnPointerUp(PointerEvent e)
    {
        SkillInfoTip.Close();
        HoldTip.ExplainTap(e);
    }

    void ShowTip()
    {
        if (Info != null)
            SkillInfoTip.Show(Info, tipPos);
    }
}
