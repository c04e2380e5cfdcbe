/*
 * Draws one point at its place in the chart and keeps it grey until it is lit. SetData sets it up
 * for a rank, Refresh lights it after a stone, and pressing a lit point has MeridianPage highlight
 * its line until the release.
 */
namespace GameUI;

/// <summary>One point of the meridian chart. Holding a lit one highlights its bonus.</summary>
public sealed class MeridianPointItem : Component, IPointerDown, IPointerUp
{
    static readonly Vector2 NameRight = new(75, 0);
    static readonly Vector2 NameBelow = new(0, -55);

    /// <summary>Lines end at the edge of a point.</summary>
    public static float pointWidth;

    public Text meridianName;
    public Image meridianPoint;
    public PressScale btnScale;
    public SceneObject ActiveEffect;

    MeridianInfo meridianInfo;
    int curIndex;

    /// <summary>
    /// The picture's grey state is the only store of this flag; the setter also switches the press
    /// scaling and the effect, which must agree with it.
    /// </summary>
    bool IsLit
    {
        get => !PlaxoGrey.IsGrey(meridianPoint);
        set
        {
            PlaxoGrey.SetGreyMaterail(meridianPoint, !value);
            btnScale.Active = value;
            SetPointEffect();
        }
    }

    public void SetData(int index, HeroInfo heroInfo, Place parent, int selectRank)
    {
        curIndex = index;
        meridianInfo = heroInfo.Meridian!;
        // Has to be set before MeridianLineItem.SetPos subtracts it; the page sets up point i
        // ahead of line i.
        pointWidth = meridianPoint.Rect.Width;
        // With three points lit, indexes 0 to 2 pass the first test; a rank below the present one
        // is lit whole.
        IsLit = index < meridianInfo.MeridianLevel || meridianInfo.MeridianRank > selectRank;
        // Levels count from 1, indexes from 0.
        var data = Client.Meridian.GetMeridianData(selectRank, index + 1)!;
        meridianName.Value = data.name;
        SetPosition(data, parent);
    }

    public void SetPosition(MeridianData data, Place parent)
    {
        Place.SetParent(parent, false);
        Object.Rect!.AnchoredPosition = data.pos;
        meridianName.Rect.AnchoredPosition = data.isRight ? NameRight : NameBelow;
        meridianName.Align = data.isRight ? Align.Left : Align.Center;
    }

    public void SetPointEffect() => ActiveEffect.Active = IsLit;

    /// <summary>Lights the point when the last stone has filled it.</summary>
    public void Refresh()
    {
        if (meridianInfo.MeridianLevel == curIndex + 1)
            IsLit = true;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (IsLit)
            MeridianPage.instance!.OnPointItemDown(curIndex);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (IsLit)
            MeridianPage.instance!.OnPointItemUp();
    }
}
