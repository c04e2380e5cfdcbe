using System.Text.RegularExpressions;
using GameUI;
using ZorvPlugin.Focus;
using ZorvPlugin.UI;

namespace Tour;

/// <summary>What must be true of every screen. <c>tag="unchecked"</c> in a template exempts an element and all below it.</summary>
static partial class Checks
{
    const string Exempt = "unchecked";

    /// <summary>Pixels by which characters may touch each other or an edge.</summary>
    public const float Slack = 5;

    /// <summary>The city and the marks over a battle lie below this layer; they move out of the picture and over each other.</summary>
    public const int MenuLayer = 2;

    /// <summary>The smallest letters that a player reads with ease: on television from further away.</summary>
    static int SmallestSize => App.Television ? 22 : 20;

    static readonly TextLayout layout = new();

    /// <summary>Whether the walk itself has moved the focus.</summary>
    public static bool PlaysByKeys { get; set; }

    /// <param name="Key">Names the element and the kind of fault, so that it is reported once.</param>
    public sealed record Fault(string Key, string Message);

    public static List<Fault> Run()
    {
        var sight = new Sight();
        var texts = sight.Texts.Where(text => !IsExempt(text.Object)).ToList();
        var menuTexts = texts.FindAll(text => Sight.LayerOf(text) >= MenuLayer);
        var controls = sight.Controls.Where(IsOffered).ToList();
        return
        [
            .. texts.Select(Fit).OfType<Fault>(),
            .. texts.Select(Large).OfType<Fault>(),
            .. texts.Select(Read).OfType<Fault>(),
            .. menuTexts.Select(Inside).OfType<Fault>(),
            .. Overlaps(sight, menuTexts.FindAll(sight.IsInFront)),
            .. Covers(sight, menuTexts.FindAll(sight.IsInFront), controls),
            .. controls.Select(control => Alive(control.Key) ?? Hit(control.Key, control.First())).OfType<Fault>(),
            .. App.Television ? Reach(controls) : [],
            .. App.Television ? Lead(controls) : [],
            .. App.Television && !PlaysByKeys ? First() : [],
            .. App.Television ? Mark() : [],
            .. App.Television ? Back() : [],
        ];
    }

    public static bool IsExempt(SceneObject o) => Sight.Ancestors(o).Any(above => above.Tag == Exempt);

    public static Fault At(SceneObject o, string kind, string message) => new($"{kind} {Sight.PathOf(o)}", $"{Sight.PathOf(o)}: {message}");

    static Fault? Fit(Text text)
    {
        if (text.CutsOff || text.Object.Get<TextLoopPlay>() || text.Object.GetAbove<TextInput>() is { } field && field.Label == text)
            return null;

        // A one-line label that was given no size stands on its point and grows as it needs.
        if (!text.Wraps && text.Rect.Size == new Vector2(100, 100))
            return null;
        if (layout.Place(text.Value, text.SettingsFor(text.Rect.Size)) || Sight.GlyphsOf(text, clipped: false) is not [_, ..] glyphs
            || Holds(Sight.AreaOf(text.Object), Sight.Around(glyphs)))
            return null;
        var needed = layout.Size / text.PixelsPerUnit;
        return At(text.Object, "fit", $"{Sight.Quote(text.Value)} needs {needed.X:0} x {needed.Y:0} but has {text.Rect.Width:0} x {text.Rect.Height:0}. "
            + "Give it more room, or set smallestSize or cutsOff.");
    }

    static Fault? Inside(Text text) => Sight.GlyphsOf(text) is [_, ..] glyphs && !Holds(Sight.Picture, Sight.Around(glyphs))
        ? At(text.Object, "inside", $"{Sight.Quote(text.Value)} runs out of the picture. Move it in.")
        : null;

    /// <summary>Judges the letters as they are drawn, with all scales, in a picture of the full size.</summary>
    static Fault? Large(Text text)
    {
        if (Sight.GlyphsOf(text).Count == 0)
            return null;
        layout.Place(text.Value, text.SettingsFor(text.Rect.Size));
        var drawn = MathF.Round(layout.SmallestGlyph * Sight.ScaleOf(text), 1);
        return drawn > 0 && drawn < SmallestSize
            ? At(text.Object, "size", $"{Sight.Quote(text.Value)} is drawn in size {drawn:0.#}. Give it at least {SmallestSize}.")
            : null;
    }

    [GeneratedRegex(@"\[([0-9A-F]{6}|[0-9A-F]{8}|-)\]|</?(color|size)", RegexOptions.IgnoreCase)]
    private static partial Regex Codes { get; }

    /// <summary>Finds colours and sizes that the label doesn't read and shows to the player.</summary>
    static Fault? Read(Text text) => Codes.IsMatch(text.Rich ? Sight.Plain(text.Value) : text.Value)
        ? At(text.Object, "codes", $"{Sight.Quote(text.Value)} shows its codes. Write <color=#…>, or give the label a TextEx for [...].")
        : null;

    /// <summary>
    /// Finds panels of one screen over the words of another. A dialog that the player opens may hide what is below, and a message
    /// that passes may hide titles and values, but not the name of a control.
    /// </summary>
    static IEnumerable<Fault> Covers(Sight sight, List<Text> texts, List<IGrouping<SceneObject, Widget>> controls)
    {
        var offered = controls.Select(control => control.Key).ToHashSet();
        return
            from text in texts
            let screen = text.Object.GetAbove<BaseItem>()
            let isName = Sight.ControlOf(text.Object) is { } control && offered.Contains(control)
            let cover = sight.PanelsOver(text).FirstOrDefault(panel => panel.Object.GetAbove<BaseItem>() != screen
                && (Sight.DialogOf(panel) == Sight.DialogOf(text) || isName && Sight.LayerOf(panel) > MenuLayer))
            where cover
            select At(text.Object, $"cover {Sight.PathOf(cover.Object)}", $"{Sight.Quote(text.Value)} lies under {Sight.PathOf(cover.Object)}. Move one.");
    }

    static bool Holds(Rect outer, Rect inner) =>
        inner.X >= outer.X - Slack && inner.Y >= outer.Y - Slack && inner.Right <= outer.Right + Slack && inner.Top <= outer.Top + Slack;

    static IEnumerable<Fault> Overlaps(Sight sight, List<Text> texts)
    {
        var inked = (from text in texts
                     let glyphs = Sight.GlyphsOf(text)
                     where glyphs.Count > 0
                     select (Text: text, Glyphs: glyphs, Area: Sight.Around(glyphs))).ToList();
        for (var i = 0; i < inked.Count; i++)
        {
            var below = inked[i];
            foreach (var above in inked.Skip(i + 1))
            {
                if (!Sight.Collide(below.Area, above.Area) || Sight.LayerOf(below.Text) != Sight.LayerOf(above.Text) || below.Text.Value == above.Text.Value
                    || !below.Glyphs.Any(glyph => above.Glyphs.Any(other => Sight.Collide(glyph, other)))
                    || HasPanelBetween(sight, below.Text, above.Text, Sight.Common(below.Area, above.Area)))
                    continue;
                var other = Sight.PathOf(above.Text.Object);
                yield return At(below.Text.Object, $"overlap {other}",
                    $"{Sight.Quote(below.Text.Value)} overlaps {Sight.Quote(above.Text.Value)} of {other}. Move them apart.");
            }
        }
    }

    /// <summary>A pop-up's panel hides the text below it on purpose; a button's plate does not count as one.</summary>
    static bool HasPanelBetween(Sight sight, Text below, Text above, Rect area) =>
        sight.Widgets[sight.OrderOf(below)..sight.OrderOf(above)].Exists(widget =>
            widget is Image { Control: null } && Sight.IsVisible(widget) && Holds(Sight.AreaOf(widget.Object), area));

    /// <summary>Whether a control invites a click now: visible, usable, not scrolled away, and no mere veil.</summary>
    static bool IsOffered(IGrouping<SceneObject, Widget> widgets)
    {
        var control = widgets.Key;
        var area = Sight.AreaOf(control);
        return Sight.Handlers(control).Any(handler => handler is IPointerClick and not EmptyButton) && !IsExempt(control)
            && control.Get<Control>() is not { CanUse: false } && control.Get<Image>() is not { TakesHits: false }
            && area is { Width: > 1, Height: > 1 } && area.Width * area.Height < App.Width * App.Height / 2f
            && widgets.Any(widget => Sight.IsVisible(widget) && widget.Group is not { TotalTakesHits: false } && Sight.LayerOf(widget) >= MenuLayer)
            && Sight.ClipOf(widgets.First())?.Contains(area.Center) != false;
    }

    static Fault? Alive(SceneObject control) => Sight.Handlers(control).All(handler => handler.GetType() == typeof(Button) && !((Button)handler).Click.HasCalls)
        ? At(control, "dead", $"the button {Sight.NameOf(control)} does nothing. Give it click=\"…\", or make it an Object.")
        : null;

    static Fault? Hit(SceneObject control, Widget own)
    {
        var middle = Sight.AreaOf(control).Center;
        if (!Sight.Picture.Contains(middle))
            return At(control, "hit", $"the control {Sight.NameOf(control)} lies outside the picture. Move it in, or switch it off.");
        var hit = Sight.HitAt(middle);
        if (hit && hit.Place.IsBelow(control.Place))
            return null;
        var under = new List<Widget>();
        Pointers.Under(middle, under);
        if (!hit || !under.Exists(widget => widget.Place.IsBelow(control.Place)))
            return At(control, "hit", $"the control {Sight.NameOf(control)} takes no tap at its middle. Put a <HitArea /> into it.");

        // Tips and open drop-down lists lie over screens for a while, and cells scroll out from under whatever lies over their list.
        var isPassing = Sight.LayerOf(hit) > Sight.LayerOf(own) || hit.Object.GetAbove<ScrollView>() is { } list && list.Object.GetAbove<DropDownList>()
            || control.GetAbove<ScrollView>() is { } view && !hit.Place.IsBelow(view.Place);
        return isPassing || IsExempt(hit.Object) ? null
            : At(control, "hit", $"the control {Sight.NameOf(control)} is covered by {Sight.PathOf(hit.Object)}. Move one, or give the cover takesHits=\"false\".");
    }

    static IEnumerable<Fault> Reach(List<IGrouping<SceneObject, Widget>> controls)
    {
        if (!FocusManager.Ins.ClickEnable || !Pointers.Active)
            return [];
        var reached = Reached();

        // A panel with a focus root of its own keeps the keys to itself while it is open.
        var panel = reached is [{ Root: { } root }, ..] && !root.Object.Get<BaseItem>() && root.Object.GetAbove<BaseItem>() ? root.Place : null;
        return
            from control in controls.Select(widgets => widgets.Key)
            where !panel || control.Place.IsBelow(panel)
            where Sight.HitAt(Sight.AreaOf(control).Center) is { } hit && hit.Place.IsBelow(control.Place)
            where !control.Components.Any(component => component is FocusCancelItem or FocusMenuItem or FocusHomeItem)
            let item = control.Get<FocusItem>()
            where !item || item.IsActive && !reached.Contains(item)
            select At(control, "reach", item
                ? $"no arrow key leads to {Sight.NameOf(control)}. Line it up with a neighbour, or name it in a neighbour's <FocusItem Right=\"#…\" />."
                : $"{Sight.NameOf(control)} has no FocusItem. Make it with UI.CopyInstance or UI.LoadInstance, or add <FocusItem />.");
    }

    static IEnumerable<Fault> Lead(List<IGrouping<SceneObject, Widget>> controls) =>
        FocusManager.Ins is { ClickEnable: true, CurrentFocusItems: { } all } && Pointers.Active ? new Arrows(all, controls.Select(static widgets => widgets.Key)).Faults() : [];

    /// <summary>The focus must not start on what costs or leads away while a better control is there. Questions are asked on purpose so.</summary>
    static IEnumerable<Fault> First()
    {
        var manager = FocusManager.Ins;
        if (!manager.ClickEnable || !Pointers.Active || manager.CurrentFocusItem is not { ForceFirstFocus: false, AsksFirst: false } first || FirstChoice.Of(first) > FirstChoice.Worth.WayOut)
            return [];
        return
            from better in (manager.CurrentFocusItems ?? []).Where(item => item.Root == first.Root && item.IsActive && FirstChoice.Of(item) > FirstChoice.Worth.Aside).Take(1)
            select At(first.Object, "first", $"the remote control starts on {Sight.NameOf(first.Object)}, which costs or leads away, and not on "
                + $"{Sight.NameOf(better.Object)}. Give the best control tag=\"first\".");
    }

    /// <summary>The ring is seen wherever the focus is, unless the pointer has scrolled that away or a screen without controls lies over it.</summary>
    static IEnumerable<Fault> Mark() =>
        Guide.KeysWork && FocusManager.Ins.CurrentFocusItem is { IsShowEffect: true, IsActive: true } item
        && item.Object.GetAbove<ClipArea>() is var list && (!list || Sight.AreaOf(list.Object).Contains(Sight.AreaOf(item.Object).Center))
        && !FocusManager.IsCovered(item.Object) && Guide.MarkFault(item) is { } fault ? [At(item.Object, "mark", $"[mark] {fault} at {Sight.NameOf(item.Object)}, which has the focus.")] : [];

    /// <summary>Every menu and dialog has a way back, but for the beginning of the story.</summary>
    static IEnumerable<Fault> Back()
    {
        var manager = FocusManager.Ins;
        return manager.ClickEnable && Pointers.Active && !manager.LeadsBack
            && manager.CurrentFocusItem is { Root: { } root } first && Sight.HitAt(Sight.AreaOf(first.Object).Center) is { } hit && hit.Place.IsBelow(first.Place)
            && root.Object.Get<DialogUI>() is { } screen and not (ChooseHeroBoard or BlackScreen_Tutorial)
                ? [At(screen.Object, "back", "the back key does nothing here. Give the way out a <FocusCancelItem />.")]
                : [];
    }

    /// <summary>All controls that the arrow keys lead to from the present focus.</summary>
    static List<FocusItem> Reached()
    {
        var manager = FocusManager.Ins;
        if (manager.CurrentFocusItem is not { } first || manager.CurrentFocusItems is not { } all)
            return [];

        // Asking for a neighbour makes a control forget that it has the focus first.
        var preferred = all.FindAll(item => item.FirstFocus);
        string[] traced = [.. manager.FirstFocusItems];

        // At the end of a list the keys lead on as they would now if it had no cells beyond its view.
        var inView = all.FindAll(item => item.Object.GetAbove<ScrollView>() is not { } view || Sight.AreaOf(view.Object).Contains(Sight.AreaOf(item.Object).Center));
        List<FocusItem>[] choices = inView.Count < all.Count ? [all, inView] : [all];
        List<FocusItem> reached = [first];
        for (var i = 0; i < reached.Count; i++)
            foreach (var direction in Enum.GetValues<FocusDirType>())
                foreach (var items in choices)
                    if (reached[i].Get(direction, items) is var next && !reached.Contains(next))
                        reached.Add(next);
        preferred.ForEach(item => item.FirstFocus = true);
        Array.ForEach(traced, manager.AddFirstFocus);
        return reached;
    }
}
