namespace GameUI;

/// <summary>A hero icon that shows the hero's tip while it is held.</summary>
public class CommonHeroIcon : CommonHeroIconBase, IPointerDown, IPointerUp
{
    /// <summary>Where the tip appears. Without it the icon ignores touches.</summary>
    public Place? infoPos;

    public virtual void OnPointerDown(PointerEvent e)
    {
        // TODO(heroes): HeroInfoTipDialog.Show
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        // TODO(heroes): close the tip
    }
}
