namespace GameUI;

/// <summary>The line from one meridian point to the next. It fills with the stones in that next point.</summary>
public sealed class MeridianLineItem : Component
{
    /// <summary>How far a line reaches under its two points, in total.</summary>
    public const int lineWidthOffset = 10;

    public SmoothSlider meridianProcess;

    /// <param name="index">Of the point where the line begins.</param>
    public void SetData(int index, HeroInfo heroInfo, Vector2 from, Vector2 to, Place parent, bool isAllLight)
    {
        var meridian = heroInfo.Meridian!;
        meridianProcess.Jump(
            isAllLight || meridian.IsMaxMeridianRank || index + 1 < meridian.MeridianLevel ? 1
            : index + 1 == meridian.MeridianLevel ? (float)meridian.StoneInNextLevel / meridian.UpgradeNeedStone
            : 0);
        SetPos(from, to, parent);
    }

    public void SetPos(Vector2 from, Vector2 to, Place parent)
    {
        var way = to - from;
        var rect = Object.Rect!;
        rect.SetParent(parent, false);
        rect.AnchoredPosition = (from + to) / 2;
        rect.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) / Maths.ToRadians);
        rect.Width = Vector2.Distance(from, to) - MeridianPointItem.pointWidth + lineWidthOffset;
    }

    public void SetSliderProcess(float toProcess) => meridianProcess.MoveTo(toProcess);
}
