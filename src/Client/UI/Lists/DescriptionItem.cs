namespace GameUI;

/// <summary>A line of text, also the heading between the parts of a list.</summary>
public class DescriptionItem : BaseLoopListItem
{
    public Text txtAttr;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        txtAttr.Value = (string)obj!;
    }
}
