using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// The open tabs, the typed texts, the places of the lists and the last used control of a screen that a menu covers, for when the screen
/// is made anew.
/// </summary>
sealed class ScreenState(BaseUI screen)
{
    readonly List<bool> tabs = Tabs(screen).ConvertAll(tab => tab.On);
    readonly List<string> texts = Fields(screen).ConvertAll(field => field.Value);
    readonly List<float> places = Lists(screen).ConvertAll(list => list.Scrolled);

    readonly string? used = FocusManager.Ins.Enable ? FocusManager.Ins.UsedOn(screen.Place) : null;

    public void PutBack(BaseUI screen)
    {
        if (used != null)
            FocusManager.Ins.ReturnTo(screen.Place, used);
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
        foreach (var (list, place) in Lists(screen).Zip(places))
            if (place > 0)
                list.ReturnTo(place);
    }

    /// <summary>Lists fill themselves, so what stands in them does not count.</summary>
    static List<Toggle> Tabs(BaseUI screen) =>
        screen.Object.GetAllBelow<Toggle>(hidden: true).FindAll(tab => tab.Group && !tab.Group.MayBeNone && !IsListed(tab.Place));

    static List<TextInput> Fields(BaseUI screen) =>
        screen.Object.GetAllBelow<TextInput>(hidden: true).FindAll(field => field.Object.Tag != "unkept" && !IsListed(field.Place));

    static List<LoopListContent> Lists(BaseUI screen) =>
        screen.Object.GetAllBelow<LoopListContent>(hidden: true).FindAll(list => !IsListed(list.Place));

    static bool IsListed(Place place) => place.Parent!.Object.GetAbove<LoopListContent>(hidden: true);
}
