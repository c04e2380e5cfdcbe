using System.Reflection;
using System.Text.RegularExpressions;
using GameUI;

namespace Tour;

/// <summary>What the player sees in this frame. Rectangles and points are in design pixels, as the pointer's are.</summary>
sealed partial class Sight
{
    const float FaintestAlpha = .3f;

    /// <summary>The ring and the hand at the present focus lie from this layer on.</summary>
    const int FocusLayer = 6;

    static readonly List<Widget> hits = [];

    readonly Lazy<List<(Widget Widget, int Order, Rect Area)>> panels;
    readonly Dictionary<Widget, int> order = new(ReferenceEqualityComparer.Instance);

    /// <summary>The position of the last widget that takes the pointer all over the picture.</summary>
    readonly int cover;

    public Sight()
    {
        panels = new(() => [.. Front.Where(widget => widget is Image { Sprite: null or { Left: > 0 } } && IsVisible(widget) && LayerOf(widget) < FocusLayer)
            .Select(widget => (widget, order[widget], ShownAreaOf(widget)))]);
        foreach (var canvas in Canvas.All)
        {
            if (canvas.Root.Camera is not { IsEnabled: true } camera || camera.Target)
                continue;
            foreach (var widget in canvas.Drawn.Where(widget => widget && widget.IsEnabled))
            {
                if (canvas.TakesHits && TakesHits(widget) && FillsPicture(widget.Object))
                    cover = Widgets.Count;
                order[widget] = Widgets.Count;
                Widgets.Add(widget);
            }
        }
    }

    public static Rect Picture => new(0, 0, App.Width, App.Height);

    /// <summary>All widgets in drawing order.</summary>
    public List<Widget> Widgets { get; } = [];

    /// <summary>The widgets that no veil or background shuts off.</summary>
    public IEnumerable<Widget> Front => Widgets.Skip(cover);

    /// <summary>The visible texts, including those scrolled out of view, except on screens that a dialog covers.</summary>
    public IEnumerable<Text> Texts => Widgets.OfType<Text>().Where(text =>
        text.Value != "" && IsVisible(text) && (IsInFront(text) || text.Object.GetAbove<BaseItem>() is { State: BaseItem.StateEnum.Show }));

    /// <summary>The objects in front that answer a tap, with their widgets.</summary>
    public IEnumerable<IGrouping<SceneObject, Widget>> Controls =>
        from widget in Front
        let control = ControlOf(widget.Object)
        where control
        group widget by control;

    public bool IsInFront(Widget widget) => order[widget] >= cover;

    /// <summary>The visible panels that are drawn over a text's characters. Other pictures may be transparent there.</summary>
    public IEnumerable<Widget> PanelsOver(Text text)
    {
        var glyphs = GlyphsOf(text);
        if (glyphs.Count == 0)
            return [];
        var area = Around(glyphs);
        return panels.Value.SkipWhile(panel => panel.Order < order[text]).Where(panel => Collide(panel.Area, area) && glyphs.Exists(glyph => Collide(panel.Area, glyph)))
            .Select(panel => panel.Widget);
    }

    /// <summary>Whether the ring or the hand at the present focus lies here.</summary>
    public bool IsUnderFocus(Rect area) => Widgets.Exists(widget => LayerOf(widget) >= FocusLayer && IsVisible(widget) && Collide(AreaOf(widget.Object), area));

    public int OrderOf(Widget widget) => order.GetValueOrDefault(widget, -1);

    /// <summary>The objects in front that a word stands for: texts before names, controls before the rest, then in reading order.</summary>
    public List<SceneObject> Find(string word, SceneObject? within)
    {
        var widgets = Front.Where(widget => !within || widget.Place.IsBelow(within.Place)).ToList();
        var texts = widgets.OfType<Text>().Where(text => (IsVisible(text) || !QuietPage.IsWhole && MayLeave(text.Object)) && Plain(text.Value) == word).Select(text => text.Object).ToList();
        var shown = widgets.SelectMany(widget => Ancestors(widget.Object)).Distinct().ToList();
        var fields = shown.SelectMany(o => o.Components).Where(owner => owner.GetType().Assembly == typeof(BaseItem).Assembly)
            .Select(owner => FieldOf(owner, word)).ToList();
        var named = shown.Where(o => (o.Name == word || fields.Contains(o)) && (!within || o.Place.IsBelow(within.Place))).ToList();
        List<SceneObject>[] choices = [texts.FindAll(o => ControlOf(o) && !FillsPicture(ControlOf(o)!)), named.FindAll(o => ControlOf(o)), texts, named];
        var found = Array.Find(choices, choice => choice.Count > 0) ?? [];
        return [.. found.OrderBy(o => -MathF.Round(AreaOf(o).Center.Y / 10)).ThenBy(o => AreaOf(o).Center.X)];
    }

    static SceneObject? FieldOf(Component owner, string name) => owner.GetType().GetField(name, BindingFlags.Public | BindingFlags.Instance)?.GetValue(owner) switch
    {
        SceneObject o when o => o,
        Component component when component => component.Object,
        _ => null,
    };

    /// <summary>The object itself, then all above it.</summary>
    public static IEnumerable<SceneObject> Ancestors(SceneObject o)
    {
        for (var place = o.Place; place; place = place.Parent)
            yield return place.Object;
    }

    /// <summary>The nearest object from here up that answers a press or a click.</summary>
    public static SceneObject? ControlOf(SceneObject o) => Ancestors(o).FirstOrDefault(above => Handlers(above).Any());

    /// <summary>Leaves out what only accompanies a press with a sound or a motion.</summary>
    public static IEnumerable<Component> Handlers(SceneObject o) => o.Components.Where(component =>
        component is { IsEnabled: true } and (IPointerClick or IPointerDown) and not (AudioButton or AudioToggleButton or PressScale));

    /// <summary>The widget that the pointer meets at a point.</summary>
    public static Widget? HitAt(Vector2 point)
    {
        Pointers.Under(point, hits);
        return hits.Count > 0 ? hits[0] : null;
    }

    public static bool IsVisible(Widget widget) => widget.Color.A * widget.GroupAlpha >= FaintestAlpha;

    /// <summary>Whether an object leaves the picture to a fight that the player only watches.</summary>
    public static bool MayLeave(SceneObject o) => o.GetAbove<QuietPanel>() || o.GetAbove<TopBoard>() || o.GetAbove<BottomBoard>();

    public static bool TakesHits(Widget widget) => widget.TakesHits && widget.Group is not { TotalTakesHits: false };
    public static bool FillsPicture(SceneObject o) => Common(AreaOf(o), Picture) is var area && area.Width * area.Height > .95f * App.Width * App.Height;

    /// <summary>The layer of the interface: 0 is the city, then battle marks, menus and dialogs, loading, tips, guides.</summary>
    public static int LayerOf(Widget widget) => widget.Canvas!.Root.SortingLayer;

    /// <summary>The canvas of the dialog or menu that a widget belongs to. A menu's parts share one.</summary>
    public static Canvas? DialogOf(Widget widget) => Ancestors(widget.Object).Select(above => above.Get<Canvas>()).OfType<Canvas>().SkipLast(1).LastOrDefault();

    public static Rect AreaOf(SceneObject o) =>
        o.Rect is { } rect ? ToScreen(o, Layout.WorldBounds(rect)) : ToScreen(o, new(o.Place.Position.X, o.Place.Position.Y, 0, 0));

    /// <summary>The part of the picture that the clip areas above a widget leave to it.</summary>
    public static Rect? ClipOf(Widget widget) => widget.Clip is { } clip ? ToScreen(widget.Object, clip) : null;

    /// <summary>The part of a widget's area that is not clipped away.</summary>
    public static Rect ShownAreaOf(Widget widget) => ClipOf(widget) is { } clip ? Common(clip, AreaOf(widget.Object)) : AreaOf(widget.Object);

    /// <summary>One rectangle for each drawn character that is not clipped away.</summary>
    public static List<Rect> GlyphsOf(Text text, bool clipped = true) => ColoredGlyphsOf(text, clipped).ConvertAll(glyph => glyph.Area);

    public static List<(Rect Area, Color32 Color)> ColoredGlyphsOf(Text text, bool clipped = true)
    {
        const int quad = 6;
        var camera = text.Canvas!.Root.Camera!;
        var clip = clipped ? ClipOf(text) : null;
        var vertices = text.Mesh.Vertices;
        var glyphs = new List<(Rect, Color32)>();
        for (var i = 0; i + quad <= vertices.Count; i += quad)
        {
            var glyph = Between(Corner(i), Corner(i + 2));
            if (clip is { } area)
                glyph = Common(glyph, area);
            if (glyph is { Width: > 1, Height: > 1 })
                glyphs.Add((glyph, vertices[i].Color));
        }
        return glyphs;

        Vector2 Corner(int index) => (Vector2)camera.WorldToScreen(text.Place.ToWorld(vertices[index].Position));
    }

    /// <summary>Pixels of the picture for one unit of a text.</summary>
    public static float ScaleOf(Text text)
    {
        var camera = text.Canvas!.Root.Camera!;
        return ((Vector2)camera.WorldToScreen(text.Place.ToWorld(Vector3.Up)) - (Vector2)camera.WorldToScreen(text.Place.Position)).Length;
    }

    static Rect ToScreen(SceneObject o, Rect world)
    {
        var camera = o.GetAbove<Canvas>(hidden: true) is { } canvas && canvas.Root.Camera is { } own ? own : UI.Ins.Camera;
        var depth = o.Place.Position.Z;
        return Between((Vector2)camera.WorldToScreen(new(world.X, world.Y, depth)), (Vector2)camera.WorldToScreen(new(world.Right, world.Top, depth)));
    }

    static Rect Between(Vector2 a, Vector2 b) => new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));

    public static Rect Around(List<Rect> all) =>
        Between(new(all.Min(rect => rect.X), all.Min(rect => rect.Y)), new(all.Max(rect => rect.Right), all.Max(rect => rect.Top)));

    /// <summary>Whether two areas overlap by more than characters may touch each other.</summary>
    public static bool Collide(Rect a, Rect b) => Common(a, b) is { Width: > Checks.Slack, Height: > Checks.Slack };

    /// <summary>The intersection; empty when there is none.</summary>
    public static Rect Common(Rect a, Rect b)
    {
        var x = Math.Max(a.X, b.X);
        var y = Math.Max(a.Y, b.Y);
        return new(x, y, Math.Max(0, Math.Min(a.Right, b.Right) - x), Math.Max(0, Math.Min(a.Top, b.Top) - y));
    }

    /// <summary>A text as it is read: without tags, and with ordinary spaces.</summary>
    public static string Plain(string text) => Tags().Replace(text, "").Replace('\u00A0', ' ').Trim();

    public static string Quote(string text) => Plain(text).Replace("\n", " ") is var line && line.Length > 24 ? $"\"{line[..24]}…\"" : $"\"{line}\"";

    /// <summary>The names from the screen's template down to the object.</summary>
    public static string PathOf(SceneObject o)
    {
        var path = Ancestors(o).ToList();
        var screen = path.FindIndex(above => above.Get<BaseItem>());
        return string.Join('/', path.Take(screen < 0 ? path.Count : screen + 1).Reverse().Select(above => above.Name.Replace("(Clone)", "")));
    }

    /// <summary>A control's label, or else its name.</summary>
    public static string NameOf(SceneObject control) =>
        control.GetAllBelow<Text>().Find(text => text.Value != "") is { } label ? Quote(label.Value) : control.Name;

    [GeneratedRegex("</?(color|size|quad|b|i)\\b[^>]*>", RegexOptions.IgnoreCase)]
    private static partial Regex Tags();
}
