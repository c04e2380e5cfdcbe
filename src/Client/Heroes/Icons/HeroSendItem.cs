namespace GameUI;

/// <summary>A cell of the list from which the player attaches a hero to a chat message.</summary>
public class HeroSendItem : BaseLoopListItem
{
    public HeroSimplyItem HeroSimplyItem;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        HeroSimplyItem.SetData((HeroInfo?)obj);
    }
}
