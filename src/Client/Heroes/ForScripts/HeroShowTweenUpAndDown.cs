/*
 * Plays a short show: OnShow waits, lifts the hero and the camera, lowers them and then reports
 * the end. Move starts three routines side by side and returns at once, so OnShow itself waits for
 * the length of each move. The routines share Ease, which turns elapsed time into progress through
 * a curve.
 */
using System.Collections;

namespace GameUI;

/// <summary>Lifts a shown hero and its camera, and lowers them again.</summary>
public class HeroShowTweenUpAndDown : Component
{
    const float Pause = .2f;

    public Place CamTransform;
    public Place HeroTransform;
    public float tweenCamZ = -2;
    public float tweenCamH = 2;
    public float tweenHeigh = 20;
    public float tweenUpTime = 2;
    public float tweenDownTime = 1;
    public Curve curveCamera = new();
    public Curve curveHeight = new();

    public IEnumerator OnShow(Action? onDone)
    {
        yield return Wait.Seconds(Pause);
        Move(1, tweenUpTime);
        yield return Wait.Seconds(tweenUpTime);
        Move(-1, tweenDownTime);
        yield return Wait.Seconds(tweenDownTime);
        onDone?.Invoke();
    }

    void Move(int sign, float seconds)
    {
        // Read anew for each move, so lowering starts from where the figures are then. With the
        // default offsets, lifting takes a hero from Y 0 to 20 and the camera's Z from 0 to -2.
        var hero = HeroTransform.Position;
        var camera = CamTransform.Position;
        StartRoutine(TweenHeight(HeroTransform, hero.Y, hero.Y + sign * tweenHeigh, seconds));
        StartRoutine(TweenHeight(CamTransform, camera.Y, camera.Y + sign * tweenCamH, seconds));
        StartRoutine(TweenZ(CamTransform, camera.Z, camera.Z + sign * tweenCamZ, seconds));
    }

    /// <summary>
    /// Replaces only Y in the current position, so that TweenZ can move the same camera at the same
    /// time.
    /// </summary>
    public IEnumerator TweenHeight(Place target, float from, float to, float seconds) =>
        Ease(curveHeight, seconds, part => target.Position = target.Position with { Y = Maths.Blend(from, to, part) });

    public IEnumerator TweenZ(Place target, float from, float to, float seconds) =>
        Ease(curveCamera, seconds, part => target.Position = target.Position with { Z = Maths.Blend(from, to, part) });

    static IEnumerator Ease(Curve curve, float seconds, Action<float> show)
    {
        // With 0 seconds the loop never runs and nothing moves.
        for (var timer = 0f; timer < seconds;)
        {
            yield return Wait.Frame;
            timer += Time.Delta;
            show(curve.At(timer / seconds));
        }
    }
}
