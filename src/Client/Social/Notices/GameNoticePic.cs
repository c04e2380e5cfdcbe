/*
 * Rotates through picture notices with a row of page dots. SetInfo shows the loading sign and
 * starts the downloads, Begin runs when the last one ends, and from then on the page turner calls
 * ShowPics to advance. ShowIndex and PicNotices are shared by the rotation, the dots and the tap
 * handler.
 */
namespace GameUI;

/// <summary>The picture notices. Each shows for three seconds, and a tap opens its page in the browser.</summary>
public class GameNoticePic : Component
{
    readonly List<Image> imgPoints = [];

    public RawImage rawPic;
    public SceneObject goLoading;
    public SceneObject goBottom;

    /// <summary>The first page dot, which is cloned for the others.</summary>
    public SceneObject goPoint;

    /// <summary>Null until the pictures have loaded.</summary>
    public List<NoticeInfo>? PicNotices;
    public int ShowIndex = -1;

    PageTurner Turner => field ??= new(this, ShowPics);

    public void SetInfo(List<NoticeInfo> notices)
    {
        goLoading.Active = true;
        rawPic.Object.Active = false;
        // Begin waits only for the last notice's picture, so earlier ones may still be loading
        // when the rotation starts. An empty list loads nothing and never gets to Begin.
        for (var i = 0; i < notices.Count; i++)
            notices[i].LoadPic(i == notices.Count - 1, () => Begin(notices));
    }

    void Begin(List<NoticeInfo> notices)
    {
        // The download can end after this component was destroyed.
        if (!this)
            return;
        PicNotices = notices;
        InitPoint();
        // ShowPics advances before it draws, so -1 makes it start at picture 0.
        ShowIndex = -1;
        ShowPics();
        Turner.Start();
    }

    public void InitPoint()
    {
        if (PicNotices == null)
            return;
        if (imgPoints.Count == 0)
            imgPoints.Add(goPoint.Get<Image>()!);
        while (imgPoints.Count < PicNotices.Count)
            imgPoints.Add(UI.CopyInstance(goBottom.Place, goPoint).Get<Image>()!);
        // Dots are reused and never removed; those beyond the current number of pictures are
        // hidden.
        for (var i = 0; i < imgPoints.Count; i++)
            imgPoints[i].Object.Active = i < PicNotices.Count;
    }

    public void ShowPics()
    {
        if (PicNotices == null)
            return;
        // Wraps round: with 3 pictures, index 2 is followed by 0.
        ShowIndex = (ShowIndex + 1) % PicNotices.Count;
        var picture = PicNotices[ShowIndex].Pic.Pic;
        goLoading.Active = !picture;
        rawPic.Object.Active = picture;
        if (picture)
            rawPic.Texture = picture;
        for (var i = 0; i < imgPoints.Count; i++)
            imgPoints[i].Sprite = AtlasManager.GetSprite(i == ShowIndex ? "Frame_BG_Point" : "Frame_BG_Point1");
    }

    public void OpenURL()
    {
        if (PicNotices != null && ShowIndex >= 0 && PicNotices[ShowIndex].URL is { Length: > 0 } url)
            App.OpenAddress(url);
    }
}
