namespace GameUI;

/// <summary>The mall's advertisements. They turn by themselves or with a swipe, and a tap opens the package shown.</summary>
public sealed class MallPic : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>A release this far beside the press is a swipe.</summary>
    const float SwipeLength = 30;

    public RawImage rawPic;
    public SceneObject goLoading;
    public SceneObject goBottom;

    /// <summary>The first dot, of which the others are copies.</summary>
    public SceneObject goPoint;

    readonly List<Image> imgPoints = [];
    List<MallPackageItemInfo> PicMall = [];
    int ShowIndex = -1;

    PageTurner Turner => field ??= new(this, ShowPics);

    public void SetInfo(List<MallPackageItemInfo> list)
    {
        PicMall = list;
        ShowIndex = -1;
        for (var i = 0; i < list.Count; i++)
            list[i].LoadPic(isLast: i == list.Count - 1, OnLoaded);
    }

    void OnLoaded()
    {
        if (!this)
            return;
        while (imgPoints.Count < PicMall.Count)
            imgPoints.Add((imgPoints.Count == 0 ? goPoint : UI.CopyInstance(goBottom.Place, goPoint)).Get<Image>()!);
        for (var i = 0; i < imgPoints.Count; i++)
            imgPoints[i].Object.Active = i < PicMall.Count;
        ShowIndex = -1;
        StartCycle();
    }

    /// <summary>Whoever comes back from a package finds the picture that he has chosen.</summary>
    internal void Pause() => Turner.Stop();

    internal void Resume()
    {
        if (ShowIndex >= 0)
            Turner.Start();
    }

    void StartCycle()
    {
        ShowPics();
        Turner.Start();
    }

    void ShowPics()
    {
        ShowIndex = (ShowIndex + 1) % PicMall.Count;
        rawPic.Texture = PicMall[ShowIndex].AdvPic.Pic;
        rawPic.Object.Active = rawPic.Texture.Exists();
        goLoading.Active = !rawPic.Object.Active;
        for (var i = 0; i < imgPoints.Count; i++)
            imgPoints[i].Sprite = AtlasManager.GetSprite(i == ShowIndex ? "Frame_BG_Point" : "Frame_BG_Point1");
    }

    public void OnPointerDown(PointerEvent e) => Turner.Rest();

    public void OnPointerUp(PointerEvent e)
    {
        if (!IsSwipe(e))
            return;

        // The cycle starts with a step forward, so a swipe to the right goes back by two.
        if (e.Position.X > e.PressPosition.X)
            ShowIndex += 2 * PicMall.Count - 2;
        StartCycle();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!IsSwipe(e))
            BtnShowPackage();
    }

    static bool IsSwipe(PointerEvent e) => Math.Abs(e.Position.X - e.PressPosition.X) >= SwipeLength;

    public void BtnShowPackage()
    {
        if (ShowIndex >= 0)
            MallPackageInfoDialog.Show(PicMall[ShowIndex]);
    }
}
