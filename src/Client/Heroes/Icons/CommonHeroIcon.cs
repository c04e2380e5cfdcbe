namespace GameUI;

/// <summary>A hero icon that shows the hero's tip while it is held.</summary>
public class CommonHeroIcon : CommonHeroIconBase, IPointerDown, IPointerUp
{
    /// <summary>Where the tip appears. Without it the icon ignores touches.</summary>
    public Place? infoPos;

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (infoPos && info != null)
            HeroInfoTipDialog.Show(new(info), infoPos);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (infoPos)
            HeroInfoTipDialog.Close();
    }
}
