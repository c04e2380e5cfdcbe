using Game;

namespace GameUI;

/// <summary>The parts of a button's border effect that are stretched to the button. It is placed on the effect's root.</summary>
public class UIEffect_Button_Set : Component
{
    /// <summary>The dialog's animation, found above if the template names none.</summary>
    public UIEffectDialog? effect;

    /// <summary>The signs of each point's coordinates decide its corner.</summary>
    public List<MoveByPolygon> moves = [];
    public List<Trail> trails = [];
    public List<Particles> particles = [];

    bool inited;

    protected override void OnEnabled() => CallLater(CheckParent, .01f);

    protected override void OnDisabled()
    {
        foreach (var trail in trails)
            trail.Emits = false;
        if (effect)
            effect.onPlay -= SetEffect;
    }

    public void CheckParent()
    {
        if (!inited && !effect)
            (effect, inited) = (Object.GetAbove<UIEffectDialog>(), true);
        if (!effect || !Object.ActiveInTree)
            return;
        effect.onPlay -= SetEffect;
        effect.onPlay += SetEffect;
        SetEffect(effect.IsPlaying);
    }

    public void SetEffect(bool isEffectPlaying) => Object.Active = !isEffectPlaying;

    /// <param name="half">Half the size of the button.</param>
    public void SetPos(Vector2 half, int renderDepth)
    {
        foreach (var move in moves)
            Stretch(move.Polygon, half);
        foreach (var trail in trails)
            CommonRenderQ.Draw(trail, renderDepth);
        foreach (var particle in particles)
            CommonRenderQ.Draw(particle, renderDepth);
    }

    /// <summary>Moves each point into its corner of a rectangle around the middle.</summary>
    internal static void Stretch(Vector3[] polygon, Vector2 half)
    {
        foreach (ref var point in polygon.AsSpan())
            point = new(point.X > 0 ? half.X : -half.X, point.Y > 0 ? half.Y : -half.Y);
    }
}
