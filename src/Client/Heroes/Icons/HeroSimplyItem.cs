/*
 * Passes its hero to the nested icon and hands itself to OnClick when tapped, so that the receiver
 * can read info and index. A list fills it through OnSetItemData; a direct SetData leaves index
 * unchanged.
 */
namespace GameUI;

/// <summary>A hero cell that reports taps to its screen.</summary>
public class HeroSimplyItem : BaseLoopListItem, IPointerClick
{
    public CommonHeroIconBase CommonHeroIcon;
    public Action<HeroSimplyItem>? OnClick;
    public int index;

    public HeroInfo? info { get; private set; }

    public void SetData(HeroInfo? hero)
    {
        info = hero;
        CommonHeroIcon.SetData(hero);
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        this.index = index;
        SetData((HeroInfo?)obj);
    }

    public virtual void OnPointerClick(PointerEvent e) => OnClick?.Invoke(this);
}
