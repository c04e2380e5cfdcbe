using QarnUtility;

namespace Game;

/// <summary>A floating text that starts at a random spot and drifts to a random side. It always times out.</summary>
public class HUDTextRandomX : HUDText
{
    public RangeFloat RangeXMove = new(-1, 1);
    public RangeFloat RangeXStart;
    public RangeFloat RangeYStart;

    float random;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        random = Draw(RangeXMove);
    }

    public override void OnHUDTextSpawned(Place target)
    {
        base.OnHUDTextSpawned(target);
        originX += Draw(RangeXStart);
        originY += Draw(RangeYStart);
    }

    protected override void OnLateFrame() => Advance(random);

    /// <summary>What is only shown must not draw from the generator of the rules.</summary>
    static float Draw(RangeFloat range) => RandomStream.Looks.Range(range.min, range.max);
}
