using GameUI;

namespace ZorvPlugin.Focus;

/// <summary>
/// Remembers where the player was, and chooses the control that gets the focus when those on the screen have changed: after a dialog, a
/// talk or a menu the one that he used last, and on a new screen what it is for.
/// </summary>
sealed class FocusMemory
{
    /// <summary>Seconds in which a new screen's later controls may still take the focus, unless the player has pressed a key.</summary>
    const float ChoiceTime = 1;

    /// <summary>How many controls are remembered.</summary>
    const int MostUsed = 100;

    /// <summary>The names of the used controls, when each was used last, and whether that cost nothing.</summary>
    readonly Dictionary<string, (double At, bool WasFree)> used = [];

    FocusItem? current;

    /// <summary>The menu on which the control has got the focus. A press may open another one.</summary>
    UIType focusedOn;

    /// <summary>The screen that has just opened and keeps the focus from the bars around it, which the player has used to open it.</summary>
    FocusRoot? newPage;

    /// <summary>
    /// Until when the control that has the focus may lose it to a better one; 0 when the player has pressed a key. What nobody has
    /// opened the screen for gives way also later, when a reveal has ended for example, and everything does to the control that the
    /// template names.
    /// </summary>
    double openUntil;

    /// <summary>
    /// Where the player left the screens that have been made anew since, a page and the dialogs over it for example. The control may come
    /// late, with its list.
    /// </summary>
    readonly Dictionary<Place, string> awaited = [];

    /// <summary>Whether the player has chosen the control that has the focus.</summary>
    public bool IsSteered => openUntil == 0;

    static UIType Menu => GameUI.UI.Ins ? GameUI.UI.Dialog.CurrentMenu : UIType.None;

    /// <summary>The player has begun to use the focus where it is.</summary>
    public void Settle()
    {
        openUntil = 0;
        newPage = null;
        foreach (var screen in awaited.Keys)
            if (!IsBehind(screen))
                awaited.Remove(screen);
    }

    /// <summary>Whether a screen lies behind the one that has the focus, so that the player has yet to come back to it.</summary>
    bool IsBehind(Place screen) => screen && current && FocusRoot.LayerOf(screen.Object) < FocusRoot.LayerOf(current.Object);

    public void NoteFocus(FocusItem? item) => (current, focusedOn) = (item, Menu);

    /// <summary>Notes that the player has used a control, so that the latest of several wins.</summary>
    public void NoteUse(FocusItem item)
    {
        var name = NameOf(item, item == current ? focusedOn : Menu);
        item.UsedAt = Time.RealNow;
        used[name] = (item.UsedAt, item.WasFree);
        if (used.Count > MostUsed)
            used.Remove(used.MinBy(static use => use.Value.At).Key);
    }

    /// <summary>The path of the control that the player used last on a screen, for <see cref="ReturnTo"/>.</summary>
    public string? UsedOn(Place screen)
    {
        var last = current && current.Place.IsBelow(screen) ? current : PressedOn(screen);
        return last ? PathTo(last.Place, screen) : awaited.GetValueOrDefault(screen);
    }

    static FocusItem? PressedOn(Place screen) =>
        screen.Object.GetAllBelow<FocusItem>(hidden: true).FindAll(static item => item.FirstFocus && item.UsedAt > 0).MaxBy(static item => item.UsedAt);

    /// <summary>The player comes back to a screen that has been made anew.</summary>
    public void ReturnTo(Place screen, string path) => awaited[screen] = path;

    /// <summary>The player comes back for another control than the one where he left its screen.</summary>
    public void Prefer(FocusItem next)
    {
        foreach (var screen in awaited.Keys)
            if (next.Place.IsBelow(screen))
                awaited.Remove(screen);
        next.HoldFirst();
    }

    /// <summary>The player comes back to a screen for something else, so it starts like a new one.</summary>
    public void Forget(Place screen)
    {
        awaited.Remove(screen);
        screen.Object.GetAllBelow<FocusItem>(hidden: true).ForEach(static item => item.ReleaseFirst());
    }

    static string PathTo(Place control, Place screen)
    {
        var path = "";
        for (var place = control; place && place != screen; place = place.Parent)
            path = $"{StepTo(place)}/{path}";
        return path;
    }

    /// <summary>Chat goes on, so that a message soon stands in another row.</summary>
    static string StepTo(Place place) =>
        place.Object.Get<BaseLoopListItem>() is var cell && cell ? $"{cell.itemIndex}"
        : place.Object.Get<ChatItem>() is { chatMsg: { } msg } ? $"{msg.Time} {msg.Player?.PlayerID}"
        : $"{place.Index}";

    public FocusItem? Choose(List<FocusItem> items)
    {
        if (items.Find(static item => item.ForceFirstFocus && item.IsActive) is var forced && forced)
            return IsSteered && current && current.IsActive && current.Root == forced.Root && items.Contains(current) ? current : forced;
        var page = PageOf(items);
        if (IsNew(page))
            items = items.FindAll(item => item.Root == page);
        var stays = current && items.Contains(current) && !IsLeftBehind(current) ? current : null;

        // The first rule that names a control decides.
        Func<FocusItem?>[] rules =
        [
            () => Returned(items, page),
            () => Steered(stays),
            () => Settled(stays, items),
            () => Successor(items, page),
            () => LastUsed(items, page),
            () => MostWorth(items.FindAll(item => !page || item.Root == page), stays),
        ];
        foreach (var rule in rules)
            if (rule() is var chosen && chosen)
                return chosen;
        return null;
    }

    bool IsNew(FocusRoot? page)
    {
        if (page && !page.IsKnown)
        {
            page.IsKnown = true;
            newPage = page;
        }
        if (page != newPage)
            newPage = null;
        return newPage;
    }

    /// <summary>The purse was used to open the menu that is in front now.</summary>
    bool IsLeftBehind(FocusItem item) => IsTool(item) && Menu != focusedOn;

    /// <summary>Where the player left the screen before a menu covered it, or what has come into that place.</summary>
    FocusItem? Returned(List<FocusItem> items, FocusRoot? page)
    {
        foreach (var (screen, path) in awaited)
        {
            if (!screen || !items.Exists(item => item.Place.IsBelow(screen)))
                continue;
            var left = screen.Object.GetAllBelow<FocusItem>(hidden: true).Find(item => PathTo(item.Place, screen) == path);
            var isBack = left && left.IsActive && items.Contains(left) && MayReturn(left);
            var found = isBack ? left : left ? InPlaceOf(left, items, page) : InPlaceOfRow(ListOn(path, screen), items);
            if (!found)
                continue;
            if (isBack)
                awaited.Remove(screen); // What only stands in for it gives way when it appears.
            openUntil = 0;
            found.HoldFirst();
            return found;
        }
        return null;
    }

    /// <summary>
    /// Not to what the back key presses anyway: after a pause, the player wants his skills. What costs may have the focus back, but see
    /// <see cref="FocusManager.Return"/>.
    /// </summary>
    bool MayReturn(FocusItem item) => !item.Object.Get<FocusCancelItem>() && FirstChoice.Of(item) != FirstChoice.Worth.WayOut && !HasGotPrice(item);

    /// <summary>Whether it costs something although its last press has cost nothing. The player doesn't expect that of the next one.</summary>
    bool HasGotPrice(FocusItem item) => FirstChoice.Of(item) == FirstChoice.Worth.Paid && used.GetValueOrDefault(NameOf(item, Menu)).WasFree;

    /// <summary>The control that the player has gone to keeps the focus, and so does the one that the template names.</summary>
    FocusItem? Steered(FocusItem? stays) => IsSteered || stays && FirstChoice.Of(stays) == FirstChoice.Worth.Named ? stays : null;

    /// <summary>A good choice stands after a second, unless the one that the template names comes late.</summary>
    FocusItem? Settled(FocusItem? stays, List<FocusItem> items) =>
        stays && Time.RealNow > openUntil && FirstChoice.Of(stays) > FirstChoice.Worth.Aside
            ? items.Find(static item => item.IsActive && FirstChoice.Of(item) == FirstChoice.Worth.Named) is var late && late ? late : stays : null;

    /// <summary>What has come into the place of the control that the player was on and that is gone.</summary>
    FocusItem? Successor(List<FocusItem> items, FocusRoot? page)
    {
        List<FocusRoot> roots = page ? [page] : [.. items.Select(static item => item.Root).OfType<FocusRoot>().Distinct()];
        var left = IsSteered && current && roots.Exists(root => root == current.Root) ? current
            : roots.ConvertAll(static root => PressedOn(root.Place)).MaxBy(static item => item ? item.UsedAt : 0);
        if (left && !left.IsActive && FirstChoice.IsReward(left))
            openUntil = Time.RealNow + ChoiceTime; // The next reward may come late, with its list.
        return left ? InPlaceOf(left, items, page) : null;
    }

    /// <summary>
    /// The next errand of a row or the next step of a skill, for example, or else the row itself. The last row of a list leaves the focus to
    /// the one above, and an entry of the city to the one beside it.
    /// </summary>
    FocusItem? InPlaceOf(FocusItem left, List<FocusItem> items, FocusRoot? page)
    {
        if (left.IsActive)
            return HasGotPrice(left) ? NearestTo(left, items.FindAll(item => item.Root == left.Root)) : null;
        if (FirstChoice.IsReward(left) && NearestTo(left, items.FindAll(FirstChoice.IsReward)) is var reward && reward)
            return reward; // Another task's errand would lead away from it.
        var cell = left.Object.GetAbove<BaseLoopListItem>();
        var next = NearestTo(left, items.FindAll(item => left.Place.IsBelow(item.Place) || left.Place.Parent == item.Place.Parent && item.Overlaps(left)
            || cell && item.Place.IsBelow(cell.Place) && FirstChoice.Of(item) > FirstChoice.Worth.Aside
            || !page && item.Root == left.Root));
        if (next || cell && cell.Object.Active)
            return next;
        return NearestTo(left, items.FindAll(left.SharesList)) is var row && row ? row : InPlaceOfRow(left.Object.GetAbove<LoopListContent>(), items);
    }

    /// <summary>The list on the way to a control, when its row is gone.</summary>
    static LoopListContent? ListOn(string path, Place screen) =>
        screen.Object.GetAllBelow<LoopListContent>().FindLast(list => path.StartsWith(PathTo(list.Place, screen)));

    /// <summary>
    /// The last row that is left, or else what lies nearest to the empty list on its page and begins nothing, because a hasty press may be
    /// on its way.
    /// </summary>
    static FocusItem? InPlaceOfRow(LoopListContent? list, List<FocusItem> items)
    {
        if (!list || !list.IsBuilt || list.Place is not RectPlace rect)
            return null;
        var end = rect.ToWorld(new Vector3(rect.Area.Center.X, rect.Area.Y));
        var row = NearestTo(end, items.FindAll(item => item.Place.IsBelow(rect)));
        var page = FocusRoot.Of(list.Object);
        return row ? row : NearestTo(end, items.FindAll(item => item.Root == page && FirstChoice.Of(item) < FirstChoice.Worth.Golden));
    }

    static FocusItem? NearestTo(FocusItem left, List<FocusItem> items) => NearestTo(left.GetFocusPos(true), items);

    static FocusItem? NearestTo(Vector3 from, List<FocusItem> items) =>
        items.FindAll(static item => item.IsActive && FirstChoice.Of(item) > FirstChoice.Worth.WayOut)
            .MinBy(item => Vector3.Distance(item.GetFocusPos(true), from));

    /// <summary>
    /// What the player used last, or what a template prefers, but nothing that costs money and no chest that is empty now. When a control
    /// of the page has gone since, the bars don't take its place, and their entries never do. An entry of the city that has gone, as the
    /// one for new mail does, leaves the focus to the one beside it.
    /// </summary>
    FocusItem? LastUsed(List<FocusItem> items, FocusRoot? page)
    {
        var menu = Menu;
        var last = items.FindAll(item => (item.IsActive || !page && item.Object.ActiveInTree) && IsRemembered(item) && MayReturn(item))
            .MaxBy(item => (Math.Max(UsedAt(item), item.UsedAt), UsedAt(item), item.UsedAt)); // A row may show the next thing when its own has gone.
        if (last && !last.IsActive)
            last = items.FindAll(item => item.IsActive && item.Place.Parent == last.Place.Parent)
                .MinBy(item => Vector3.Distance(item.GetFocusPos(true), last.GetFocusPos(true)));
        if (!last || page && last.Root != page && (IsEntry(last) || used.Any(use => use.Key.StartsWith(page.Object.Name) && use.Value.At > UsedAt(last))))
            return null;
        openUntil = 0;
        return last;

        bool IsRemembered(FocusItem item) =>
            (item.FirstFocus || FocusManager.Ins.ContainsFirstFocus(item.EncodeString)) && (!IsTool(item) || used.ContainsKey(NameOf(item, menu)));

        double UsedAt(FocusItem item) => used.GetValueOrDefault(NameOf(item, menu)).At;
    }

    /// <summary>The control that the screen is for. For a second the present one gives way only to a better one.</summary>
    FocusItem? MostWorth(List<FocusItem> own, FocusItem? stays)
    {
        if (!stays)
            openUntil = Time.RealNow + ChoiceTime;
        return Best(own, stays);
    }

    /// <summary>The first of the controls that are most worth a press, if any can be pressed; <paramref name="kept"/> wins over its equals.</summary>
    public static FocusItem? Best(List<FocusItem> items, FocusItem? kept)
    {
        var best = kept;
        var most = kept && kept.IsActive ? (int)FirstChoice.Of(kept) : -1;
        foreach (var item in items)
        {
            if (!item.IsActive || (int)FirstChoice.Of(item) is var worth && worth <= most)
                continue;
            best = item;
            most = worth;
        }
        return best;
    }

    /// <summary>The latest screen among bars that it shares with others.</summary>
    public static FocusRoot? PageOf(List<FocusItem> items) =>
        items.FindLast(static item => item.Root && item.Root.Object.Get<BaseUI>()) is var last && last && last.Root!.IsPage ? last.Root : null;

    /// <summary>The purse and its neighbours are the same on all menus, but were used on one of them.</summary>
    static string NameOf(FocusItem item, UIType menu) => IsTool(item) ? $"{item.EncodeString} {menu}" : item.EncodeString;

    static bool IsTool(FocusItem item) => item.Root && item.Root.IsPurse;

    /// <summary>Whether it leads to another menu.</summary>
    static bool IsEntry(FocusItem item) => item.Object.Get<MainButton>() || item.Root && item.Root.Object.Get<BottomBoard>();
}
