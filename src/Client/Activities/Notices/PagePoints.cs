namespace GameUI;

/// <summary>The dots below a carousel, one a page.</summary>
public sealed class PagePoints : Component
{
    /// <summary>The first dot; the others are copies of it.</summary>
    public Image goPoint;

    readonly List<Image> imgPoints = [];

    public void Show(int pages)
    {
        while (imgPoints.Count < pages)
            imgPoints.Add(imgPoints.Count == 0 ? goPoint : UI.CopyInstance(Place, goPoint.Object).Get<Image>()!);
        for (var i = 0; i < imgPoints.Count; i++)
            imgPoints[i].Object.Active = i < pages;
    }

    public void Light(int page)
    {
        for (var i = 0; i < imgPoints.Count; i++)
            imgPoints[i].Sprite = AtlasManager.GetSprite(i == page ? "Frame_BG_Point" : "Frame_BG_Point1");
    }

    /// <summary>After the last page comes the first, and before the first the last.</summary>
    public static int Wrap(int page, int pages) => page >= pages ? 0 : page < 0 ? pages - 1 : page;
}
