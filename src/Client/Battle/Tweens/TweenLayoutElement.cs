namespace Game;

/// <summary>Animates the object's minimum and preferred height or width in a layout.</summary>
public class TweenLayoutElement : Tween<float>
{
    public bool horizontal;

    LayoutSize? layoutElement;

    LayoutSize Size => layoutElement ? layoutElement : layoutElement = Object.GetOrAdd<LayoutSize>();

    public override float Current
    {
        get => horizontal ? Size.MinWidth : Size.MinHeight;
        set
        {
            if (horizontal)
                Size.PreferredWidth = Size.MinWidth = value;
            else
                Size.PreferredHeight = Size.MinHeight = value;
        }
    }

    protected override void Show(float eased, bool finished) => Current = Maths.Blend(From, To, eased);

    /// <summary>Shows the first value, or the last.</summary>
    public void ResetToRestart(bool resetToStart)
    {
        Factor = resetToStart ? 0 : 1;
        Sample(Factor, false);
    }

    public void SetCurrentValueToStart() => Current = From;
    public void SetCurrentValueToEnd() => Current = To;
}
