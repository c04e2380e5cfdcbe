namespace GameUI;

/// <summary>Folds the chat button's newest line out and in.</summary>
public sealed class ExtendChatButton : Component
{
    public TopRightMenuEffect effectList;
    public RectPlace msgContentParent;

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

    void SetValue(bool open) => effectList.SetMenuEffect(open ? TopRightButtonEffect.Open : TopRightButtonEffect.Close);

    public void ShowSmallChatItem()
    {
        Value = !Value;
        if (msgContentParent.ChildCount > 0)
            msgContentParent.Child(0).Object.Active = isActive;
    }
}
