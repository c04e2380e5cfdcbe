using GameUI;

namespace ZorvPlugin.UI;

/// <summary>A choice of a <see cref="DropDownList"/>. Each list derives its own, which sets what it stands for and its text.</summary>
public class DropDownListItem : BaseLoopListItem, IPointerClick
{
    public Text labValue;

    /// <summary>A number, a hero, or null for "all".</summary>
    protected object? info;

    public Event<string> OnClick { get; } = new();

    public void OnPointerClick(PointerEvent e)
    {
        switch (info)
        {
            case int:
                OnClick.Raise(labValue.Value);
                break;
            case HeroInfo hero:
                OnClick.Raise(hero.Data.ID.ToString());
                break;
            case null:
                OnClick.Raise("-1");
                break;
        }
    }
}
