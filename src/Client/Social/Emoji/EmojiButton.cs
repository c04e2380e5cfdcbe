namespace GameUI;

/// <summary>Opens a panel of emoji; a tapped one is appended to the text being typed.</summary>
public sealed class EmojiButton : Component
{
    public TextInput labInput;
    public LoopListContent Content;
    public SceneObject emmojiList;

    protected override void OnDisabled() => emmojiList.Active = false;

    public void TogglePanel()
    {
        emmojiList.Active = !emmojiList.Active;
        if (!emmojiList.Active)
            return;
        Content.setData(Client.Emoji.emojiDic.Values.ToList(), () =>
        {
            foreach (var cell in Content.GetItemList().Cast<EmojiItem>())
                cell.OnClick = emoji => Append(emoji.MatchValue + '\u200B'); // Keeps digits that follow out of the code.
        });
    }

    /// <summary>At the field's limit it takes no more, as when the player types.</summary>
    void Append(string code)
    {
        if (labInput.Limit == 0 || labInput.Value.Length + code.Length <= labInput.Limit)
            labInput.Value += code;
    }
}
