namespace GameUI;

/// <summary>A line of text in a list.</summary>
public class CommonSpline : BaseLoopListItem
{
    public Text labText;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        labText.Value = (string)obj!;
    }
}
