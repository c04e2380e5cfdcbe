/*
 * Fits an effect's moving points to a rectangle and restarts its particles there. Switching on
 * goes from SetIsOn through SetDefaultRectSize to the routine SetRectSize, while switching off
 * just hides the effect.
 */
using System.Collections;
using Game;

namespace GameUI;

/// <summary>A light that runs round a rectangle and can be switched on and off.</summary>
public class UIEffect_Trail_Load : UIEffect_LoadOnStart
{
    public RectPlace? rectTrans;
    public bool IsOn = true;
    public readonly List<MoveByPolygon> movePolygons = [];

    protected override void OnStarted()
    {
        // The base class must run first, because it creates the effect that SetIsOn shows or
        // hides.
        base.OnStarted();
        SetIsOn(IsOn);
    }

    public void SetIsOn(bool on)
    {
        IsOn = on;
        if (on)
            SetDefaultRectSize();
        else
            Show(false);
    }

    public void SetDefaultRectSize()
    {
        // Stretch takes half sizes: a rectangle of 200 by 80 puts the corners at ±100 and ±40.
        if (rectTrans && goEffect)
            StartRoutine(SetRectSize(rectTrans.Size / 2));
    }

    /// <summary>Fits the path to the rectangle and restarts the particles on it.</summary>
    public IEnumerator SetRectSize(Vector2 half)
    {
        Show(true);
        movePolygons.Clear();
        goEffect!.GetAllBelow(movePolygons);
        foreach (var move in movePolygons)
        {
            foreach (var system in move.Object.GetAllBelow<Particles>())
            {
                // Clearing removes particles left along the former path.
                system.Stop();
                system.Clear();
            }
            UIEffect_Button_Set.Stretch(move.Polygon, half);
        }
        // The particles play again a frame after the points have moved.
        yield return Wait.Frame;
        foreach (var move in movePolygons)
            foreach (var system in move.Object.GetAllBelow<Particles>())
                system.Play();
    }
}
