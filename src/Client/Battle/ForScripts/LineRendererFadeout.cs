/*
 * Multiplies both end widths by the curve's value over Time seconds, then leaves the last width
 * standing. Disabling rewinds the timer and restores the full widths, so the next showing starts
 * afresh.
 */
namespace Game;

/// <summary>Animates the width of a line along a curve.</summary>
public class LineRendererFadeout : Component
{
    public Line Line;
    public float StartWidth, EndWidth;
    public Curve SacleCurve = new();
    public float Time;

    float timer;

    protected override void OnStarted() => Widen(1);

    protected override void OnFrame()
    {
        if (timer >= Time)
            return;
        timer += Engine.Time.Delta;
        Widen(SacleCurve.At(timer / Time));
    }

    protected override void OnDisabled()
    {
        timer = 0;
        Widen(1);
    }

    void Widen(float scale) => (Line.StartWidth, Line.EndWidth) = (StartWidth * scale, EndWidth * scale);
}
