using System.Text.RegularExpressions;
using GameUI;

namespace Tour;

/// <summary>
/// What the screen in front shows: texts, pictures, ticks, typed texts, bars, and how far its lists are scrolled. What lies below it shows
/// itself again when the player comes back to it.
/// </summary>
sealed partial class PageReading
{
    /// <summary>The values by the place of their element, whichever cell of a list it stands in.</summary>
    readonly Dictionary<string, List<string>> values = [];

    readonly Dictionary<string, string> lists = [];

    public PageReading()
    {
        if (UI.Dialog.GetBaseUI(UI.Dialog.CurrentStack.GetTypeList()[^1]) is { } screen)
            Read(screen);
    }

    void Read(BaseUI screen)
    {
        foreach (var widget in screen.Object.GetAllBelow<Widget>())
        {
            if (!widget.IsEnabled || !Sight.IsVisible(widget) || Sight.ShownAreaOf(widget) is not { Width: > Checks.Slack, Height: > Checks.Slack })
                continue;
            if (widget is Text text)
                Note(text, RankedExperience().Replace(Age().Replace(text.Value, "刚刚"), ""));
            else if (widget is Image { Sprite.Name: var sprite } && !MovesByItself(widget.Object))
                Note(widget, sprite);
        }
        foreach (var toggle in screen.Object.GetAllBelow<Toggle>())
            Note(toggle, toggle.On);
        foreach (var field in screen.Object.GetAllBelow<TextInput>())
            Note(field, field.Value);
        foreach (var slider in screen.Object.GetAllBelow<Slider>())
            Note(slider, $"{slider.Value:0.00}");
        foreach (var list in screen.Object.GetAllBelow<LoopListContent>())
            Note(list, (int)MathF.Round(list.BarValue));
    }

    /// <summary>Banners and the next functions turn, and trumpets and the gains of all players run past.</summary>
    public static bool IsPassing(SceneObject o) =>
        o.GetAbove<SmallNotice>() || o.GetAbove<NextFuncShow>() || o.GetAbove<TrumpetLine>() || o.GetAbove<AltarBarrageItem>()
        || o.GetAbove<MallNotice>();

    /// <summary>Packages count as seen when their shop closes.</summary>
    static bool IsSignOfNewPackage(SceneObject o) =>
        o.GetAbove<MallPackageItem>() is { redPoint.sprRedPoint: { } sign } && (o == sign.Object || o.Place.IsBelow(sign.Place));

    static bool MovesByItself(SceneObject picture) => picture.Components.Any(static component => component is Spin or Sway or Drift or Game.TweenSpriteAnimation);

    void Note(Component element, object value)
    {
        if (Checks.IsExempt(element.Object) || IsPassing(element.Object) || IsSignOfNewPackage(element.Object))
            return;
        var place = $"{Numbers().Replace(Sight.PathOf(element.Object), "")} ({element.GetType().Name})";
        if (!values.TryGetValue(place, out var known))
            values[place] = known = [];
        known.Add($"{value}");
        if (element.Object.GetAbove<LoopListContent>() is { } list)
            lists[place] = Sight.PathOf(list.Object);
    }

    /// <summary>The list to which a place belongs, or else the place itself.</summary>
    public string ListOf(string place) => lists.GetValueOrDefault(place, place);

    /// <summary>The places that show something else in the other reading.</summary>
    public HashSet<string> PlacesUnlike(PageReading other) =>
        [.. values.Keys.Union(other.values.Keys).Where(place => Missing(place, this, other).Any() || Missing(place, other, this).Any())];

    /// <summary>Tells what stands at a place here and in the other reading.</summary>
    public string Compare(string place, PageReading other) =>
        $"{place} shows {List(Missing(place, this, other))} instead of {List(Missing(place, other, this))}";

    static string List(IEnumerable<string> values) => values.Take(3).ToList() is { Count: > 0 } some ? string.Join(", ", some.Select(Sight.Quote)) : "nothing";

    static List<string> Missing(string place, PageReading from, PageReading other)
    {
        List<string> left = [.. from.values.GetValueOrDefault(place) ?? []];
        foreach (var value in other.values.GetValueOrDefault(place) ?? [])
            left.Remove(value);
        return left;
    }

    [GeneratedRegex(@"\d+(秒钟|分钟|小时|天)前")]
    private static partial Regex Age();

    /// <summary>It grows all the time, and a leaderboard tells what it was when the player asked.</summary>
    [GeneratedRegex("(?<=侠士经验：)[0-9,]+")]
    private static partial Regex RankedExperience();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers();
}
