/*
 * Keeps the last data its list handed over as text; anything but a string reads as null.
 */
using GameUI;

namespace Tests.Lists;

public class SampleCell : BaseLoopListItem
{
    public string? Shown { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        Shown = obj as string;
    }
}
