namespace GameUI;

/// <summary>A cell of an emoji grid.</summary>
public sealed class EmojiItem : ListCell<EmojiData>
{
    public Image imgEmj;

    /// <summary>The owner of the list sets it.</summary>
    public Action<EmojiData>? OnClick;

    public override void RefreshData()
    {
        Object.Name = $"emoji{info.ID}";
        imgEmj.Sprite = info.Sprite[0];
    }

    public void Choose() => OnClick?.Invoke(info);
}
