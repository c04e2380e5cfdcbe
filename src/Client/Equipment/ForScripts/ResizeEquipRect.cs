/*
 * Setting mIsOpen to a new value stores it, runs ResizeList and switches the two icons. ResizeList
 * takes the direction from isOpen, so the value must be stored first.
 */
namespace GameUI;

/// <summary>Opens and closes a panel with tweens, and flips the arrow on its switch.</summary>
public sealed class ResizeEquipRect : Component
{
    public PivotData[] pivotDatas = [];
    public TweenHeight[] tweenHeights = [];
    public TweenPosition[] tweenPoses = [];
    public RectPlace? Across;
    public SceneObject OpenIcon;
    public SceneObject CloseIcon;

    /// <summary>
    /// Starts closed, so setting false at first does nothing and the template itself must look
    /// closed.
    /// </summary>
    bool isOpen;

    public bool mIsOpen
    {
        get => isOpen;
        set
        {
            if (value == isOpen)
                return;
            isOpen = value;
            ResizeList();
            OpenIcon.Active = value;
            CloseIcon.Active = !value;
        }
    }

    public void ResizeList()
    {
        foreach (var pivot in pivotDatas)
            pivot.SetData();
        foreach (var tween in tweenHeights.Concat<Tween>(tweenPoses))
            tween.Play(isOpen);
        if (Across)
            Across.Turn(new(0, 0, 180));
    }
}
