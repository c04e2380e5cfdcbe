namespace GameUI;

/// <summary>Folds the chat button's newest line out and in. The line stays in the picture wherever the player drags the button.</summary>
public sealed class ExtendChatButton : Component
{
    const float Margin = 16;

    public TopRightMenuEffect effectList;
    public RectPlace msgContentParent;

    /// <summary>Where the line stands when there is room.</summary>
    Vector3 usual;
    bool isActive;

    public bool Value
    {
        get => isActive;
        set
        {
            isActive = value;
            SetValue(value);
        }
    }

    protected override void OnStarted() => usual = msgContentParent.LocalPosition;

    protected override void OnLateFrame()
    {
        var (area, button) = (msgContentParent.Area, Place.LocalPosition);
        var (left, low) = (button.X + usual.X + area.X, button.Y + usual.Y + area.Y);
        msgContentParent.LocalPosition = usual + new Vector3(Inside(left, area.Width, App.Width) - left, Inside(low, area.Height, App.Height) - low);
    }

    static float Inside(float from, float length, float picture) => Math.Clamp(from, Margin - picture / 2, picture / 2 - Margin - length);

    void SetValue(bool open) => effectList.SetMenuEffect(open ? TopRightButtonEffect.Open : TopRightButtonEffect.Close);

    public void ShowSmallChatItem()
    {
        Value = !Value;
        if (msgContentParent.ChildCount > 0)
            msgContentParent.Child(0).Object.Active = isActive;
    }
}
