namespace Engine;

/// <summary>Passes a camera's image through the effects on its object, alternating between textures.</summary>
static class EffectChain
{
    static readonly List<ImageEffect> effects = [];
    static RenderTexture? first, second;

    public static void Draw(Camera camera, in Target target)
    {
        effects.Clear();
        var components = camera.Object.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ImageEffect { Active: true, IsSupported: true } effect)
                effects.Add(effect);
        if (effects.Count == 0)
        {
            Painter.Draw(camera, target);
            return;
        }
        var aspect = (float)target.Width / target.Height;
        if (effects.Count == 1 && camera.Clear == ClearMode.Color && effects[0].Veil(aspect) is { } only)
        {
            Painter.Draw(camera, target);
            Blit.Multiply(target, only);
            target.Clear(ClearMode.Depth);
            return;
        }

        var from = first = Fit(first, target, hasDepth: true);
        var to = second = Fit(second, target, hasDepth: false);
        Painter.Draw(camera, Target.Of(from), camera.Clear == ClearMode.Color ? camera.ClearColor : Color.Clear);
        var isDrawn = false;
        foreach (var effect in effects)
            try
            {
                isDrawn = false;
                if (effect.Veil(aspect) is { } veil)
                {
                    Blit.Multiply(Target.Of(from), veil);
                    continue;
                }
                // The last one draws over the whole screen at once, which saves a copy of it.
                isDrawn = ReferenceEquals(effect, effects[^1]) && target == Window.Screen;
                effect.Apply(from, isDrawn ? null : to);
                if (!isDrawn)
                    (from, to) = (to, from);
            }
            catch (Exception e)
            {
                Log.Exception(e, effect);
                isDrawn = false;
            }
        if (!isDrawn)
            Blit.Draw(from, target);
        target.Clear(ClearMode.Depth); // A second camera would otherwise find the depths of an earlier frame.
    }

    static RenderTexture Fit(RenderTexture? texture, in Target target, bool hasDepth)
    {
        if (texture && texture.Width == target.Width && texture.Height == target.Height)
            return texture;
        if (texture)
            texture.Release();
        return new(target.Width, target.Height, hasDepth: hasDepth);
    }

    /// <summary>Frees the textures until the next effect, which may be hours away.</summary>
    public static void Release()
    {
        if (first)
            first.Release();
        if (second)
            second.Release();
    }

    public static void Reset() => first = second = null;
}
