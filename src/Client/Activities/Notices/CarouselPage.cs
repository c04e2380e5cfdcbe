using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A picture of a carousel. A tap opens what it shows; a swipe turns to its neighbour.</summary>
public abstract class CarouselPage : BaseLoopListItem, IPointerDown, IPointerUp, IPointerClick
{
    public RawImage rawPicture;
    public SceneObject goLoading;

    DownloadTexture? wanted;

    /// <summary>Null unless the game is played with a remote control.</summary>
    public FocusItem? Focus => Object.Get<FocusScrollViewButton>();

    /// <summary>A press that moves sideways by fewer pixels is a tap.</summary>
    protected abstract float SwipeDistance { get; }

    protected abstract void OnFocused();
    protected abstract void OnSwiped(int page);
    public abstract void OnPointerDown(PointerEvent e);
    protected abstract void OnTapped();

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (Focus is var focus && focus)
            focus.OnGetFocus = OnFocused;
    }

    protected void ShowPicture(DownloadTexture picture)
    {
        wanted = picture;
        goLoading.Active = !picture.Pic;
        rawPicture.Object.Active = picture.Pic;
        if (picture.Pic)
            rawPicture.Texture = picture.Pic;
        else
            Download(picture);
    }

    void Download(DownloadTexture picture) => rawPicture.Download(picture, () => wanted == picture, () => goLoading.Active = false);

    public void OnPointerUp(PointerEvent e)
    {
        if (IsSwipe(e))
            OnSwiped(itemIndex - Math.Sign(e.Position.X - e.PressPosition.X));
    }

    /// <summary>Like a button, the page is not tapped when the pointer slides off it.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (!IsSwipe(e))
            OnTapped();
    }

    /// <summary>On television only the focus turns pages.</summary>
    bool IsSwipe(PointerEvent e) => !FocusManager.Ins.Enable && Math.Abs(e.Position.X - e.PressPosition.X) >= SwipeDistance;
}
