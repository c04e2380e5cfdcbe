namespace GameUI;

/// <summary>The open tabs and the typed texts of a screen that a menu covers, for when the screen is made anew.</summary>
sealed class ScreenState(BaseUI screen)
{
    readonly List<bool> tabs = Tabs(screen).ConvertAll(tab => tab.On);
    readonly List<string> texts = Fields(screen).ConvertAll(field => field.Value);

    public void PutBack(BaseUI screen)
    {
        foreach (var (tab, wasOn) in Tabs(screen).Zip(tabs))
            if (wasOn)
                tab.On = true;
        foreach (var (field, text) in Fields(screen).Zip(texts))
        {
            if (field.Value == text)
                continue;
            field.Value = text;
            field.Edited.Raise(text);
        }
    }

    /// <summary>Lists fill themselves, so what stands in them does not count.</summary>
    static List<Toggle> Tabs(BaseUI screen) =>
        screen.Object.GetAllBelow<Toggle>(hidden: true).FindAll(tab => tab.Group && !tab.Group.MayBeNone && !IsListed(tab));

    static List<TextInput> Fields(BaseUI screen) =>
        screen.Object.GetAllBelow<TextInput>(hidden: true).FindAll(field => !IsListed(field));

    static bool IsListed(Control control) => control.Object.GetAbove<LoopListContent>(hidden: true);
}
