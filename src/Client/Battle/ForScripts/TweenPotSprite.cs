namespace Game;

/// <summary>The alpha of a sprite on the object or below it.</summary>
public class TweenPotSprite : Tween<float>
{
    /// <summary>Whether the sprite is disabled while fully transparent.</summary>
    public bool AutoDisableByAlpha = true;

    PotSprite? mPotSprite;

    public TweenPotSprite() => From = To = 1;

    public PotSprite CachedPotSprite => mPotSprite ? mPotSprite : mPotSprite = Object.GetBelow<PotSprite>()!;

    public override float Current
    {
        get => CachedPotSprite.Color.A;
        set
        {
            var sprite = CachedPotSprite;
            sprite.Color = sprite.Color.WithAlpha(value);
            if (AutoDisableByAlpha)
                sprite.Active = value > 0;
        }
    }

    protected override void Show(float eased, bool finished) => Current = Maths.Blend(From, To, eased);

    /// <summary>Fades from the current alpha.</summary>
    public static TweenPotSprite Begin(SceneObject go, float duration, float alpha)
    {
        var tween = Begin<TweenPotSprite>(go, duration);
        tween.To = alpha;
        if (duration <= 0)
        {
            tween.Sample(1, true);
            tween.Active = false;
        }
        return tween;
    }
}
