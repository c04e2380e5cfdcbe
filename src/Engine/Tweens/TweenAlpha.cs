/*
 * Drives one alpha value from From to To, either on a single component or, with Below set, through
 * the Fade of the widgets found from the object down.
 */
namespace Engine;

/// <summary>The alpha of the widget, sprite or group on the object.</summary>
public sealed class TweenAlpha : Tween<float>
{
    static readonly List<Widget> found = [];

    /// <summary>
    /// Looked up on first use and again once it no longer counts as alive. A group takes precedence
    /// over a widget, and a widget over a sprite.
    /// </summary>
    Component? target;
    /// <summary>
    /// The last alpha given to FadeBelow, kept because the widgets' own colours don't show it.
    /// </summary>
    float below = 1;

    /// <summary>Fades all widgets from the object down, whose own colours stay as they are.</summary>
    public bool Below { get; set; }

    public override float Current
    {
        get => Below ? below : Target switch
        {
            Group group => group.Alpha,
            Widget widget => widget.Color.A,
            PotSprite sprite => sprite.Color.A,
            _ => 1,
        };
        set
        {
            if (Below)
                FadeBelow(value);
            else if (Target is Group group)
                group.Alpha = value;
            else if (Target is Widget widget)
                widget.Color = widget.Color.WithAlpha(value);
            else if (Target is PotSprite sprite)
                sprite.Color = sprite.Color.WithAlpha(value);
        }
    }

    Component? Target => target ? target : target =
        Object.Get<Group>() is { } group ? group : Object.Get<Widget>() is { } widget ? widget : Object.Get<PotSprite>();

    protected override void Show(float eased, bool finished) => Current = Maths.Blend(From, To, eased);

    void FadeBelow(float alpha)
    {
        below = alpha;
        // Collected anew for each value, so widgets added during a fade join in.
        Object.GetAllBelow(found, hidden: true);
        foreach (var widget in found)
            widget.Fade = alpha;
        found.Clear();
    }
}
