/*
 * Plays the reveal of a hero on an altar and reports back when it is over. ShowHero places the
 * hero hidden and starts Reveal, which shows it after delayShowHero and runs the callback after a
 * short rest. ShowEndEffect cuts the wait short, and CloseAltarShow stops the routine and clears
 * the altar.
 */
using System.Collections;

namespace GameUI;

/// <summary>The altar on which <see cref="GetHeroBoard"/> reveals a hero.</summary>
public class BK_AltarShow : Singleton<BK_AltarShow>
{
    const float HeroScale = 1.5f;

    /// <summary>Seconds from the hero's appearance to the end, after the whole reveal and after a skipped one.</summary>
    const float Rest = .2f, SkippedRest = 1;

    public HeroStageView view;
    public SceneObject bk;
    public SceneObject obj;
    public SceneObject goBeginEffect;
    public SceneObject goEndEffect;
    public float delayShowHero;

    Action? onStopAnimation;
    SceneObject? goHero;

    public Place altarHeroPos => view.Stage.characterPos;

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.Active = false;
    }

    public void ShowHero(SceneObject go, Action? onDone)
    {
        onStopAnimation = onDone;
        goHero = go;
        go.Active = false;
        // As a child of altarHeroPos, the hero is destroyed by CloseAltarShow, so the caller hands
        // it over here.
        go.Place.SetParent(altarHeroPos, keepWorld: false);
        go.Place.LocalPosition = Vector3.Zero;
        go.Place.LocalRotation = Quaternion.Identity;
        go.Place.LocalScale = Vector3.One * HeroScale;
        obj.Active = bk.Active = goBeginEffect.Active = Object.Active = true;
        StartRoutine(Reveal(delayShowHero, Rest));
    }

    /// <summary>The player taps to skip the reveal.</summary>
    public void ShowEndEffect()
    {
        // A tap counts only while a hero waits unseen; a later one would start the rest anew.
        if (!goHero || goHero.Active)
            return;
        StopRoutine();
        StartRoutine(Reveal(0, SkippedRest));
    }

    IEnumerator Reveal(float delay, float rest)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        goHero!.Active = true;
        goBeginEffect.Active = false;
        goEndEffect.Active = true;
        yield return Wait.Seconds(rest);
        // Cleared before the call, so that a callback which starts another ShowHero does not lose
        // the new one.
        var onDone = onStopAnimation;
        onStopAnimation = null;
        onDone?.Invoke();
    }

    public void CloseAltarShow()
    {
        StopRoutine();
        goHero = null;
        altarHeroPos.Object.DestroyChildren();
        obj.Active = bk.Active = goBeginEffect.Active = goEndEffect.Active = Object.Active = false;
    }
}
