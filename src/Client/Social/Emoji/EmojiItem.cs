namespace GameUI;

/// <summary>A cell of an emoji grid.</summary>
public sealed class EmojiItem : BaseLoopListItem
{
    public Image imgEmj;

    /// <summary>The owner of the list sets it.</summary>
    public Action<EmojiData>? OnClick;

    EmojiData data;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (EmojiData)obj!;
        Object.Name = $"emoji{data.ID}";
        imgEmj.Sprite = data.Sprite[0];
    }

    public void Choose() => OnClick?.Invoke(data);
}
