namespace GameUI;

/// <summary>A hero icon that opens the hero's details when it is tapped.</summary>
public class CommonHeroIconClick : CommonHeroIconBase, IPointerClick
{
    public virtual void OnPointerClick(PointerEvent e)
    {
        if (info != null)
            HeroInfoDetailsDialog.Show(info);
    }
}
