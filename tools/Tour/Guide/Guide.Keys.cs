using GameClient;
using GameUI;
using ZorvPlugin.Focus;

namespace Tour;

// With --keys, the walks press by remote control what it can reach, and look after each key whether the player still knows where he is.
sealed partial class Guide
{
    /// <summary>Game seconds in which the mark has come to a control.</summary>
    const float Glide = .4f;

    static readonly (FocusDirType Direction, Key Key)[] arrows =
        [(FocusDirType.Left, Key.Left), (FocusDirType.Right, Key.Right), (FocusDirType.Up, Key.Up), (FocusDirType.Down, Key.Down)];

    /// <summary>The control that was pressed on each level of screens, and where it was.</summary>
    readonly Dictionary<UIStack, Stop> pressedOn = new(ReferenceEqualityComparer.Instance);

    readonly HashSet<FocusItem> pressed = new(ReferenceEqualityComparer.Instance);

    (UIStack Level, Stop Stop, HashSet<FocusItem> Known)? lastPress;

    /// <summary>Where the focus was. A screen that is made anew has the same control there.</summary>
    sealed record Stop(FocusItem Item, string Name, Rect Area, string Path, string Page, ScrollView? List)
    {
        public static Stop At(FocusItem item) =>
            new(item, Sight.NameOf(item.Object), Sight.AreaOf(item.Object), Sight.PathOf(item.Object), PageOf(item), item.Object.GetAbove<ScrollView>());
    }

    static string PageOf(FocusItem item) => Sight.PathOf(item.Object).Split('/')[0];

    static FocusManager Remote => FocusManager.Ins;

    /// <summary>Whether the player can go on: nothing loads, waits or explains itself, and no fight comes to its end.</summary>
    internal static bool KeysWork => Remote.ClickEnable && Pointers.Active && !Input.IgnoresPresses && !LoadingBar.IsShowing && !FocusCover.IsShown
        && Game.GameManager.ins is not { IsEnding: true } && UI.Ins && UI.Help.CurrentHelp == UIType.None;

    /// <summary>On television, expects the focus on an element.</summary>
    public void ExpectFocus(Element what)
    {
        var wanted = Find(what).GetAbove<FocusItem>();
        if (App.Television && !Within(2, () => Remote.CurrentFocusItem == wanted))
            throw new WalkFailure($"The focus is on {NameOf(Remote.CurrentFocusItem)} and not on {what}.");
    }

    /// <summary>Goes to the control at a point by arrow keys and presses OK. Returns false where the remote control has no business.</summary>
    bool PressByKeys(Vector2 point)
    {
        (lastPress, Checks.PlaysByKeys) = (null, true);
        if (!KeysWork || Sight.HitAt(point) is not { } hit || Sight.ControlOf(hit.Object) is not { } control
            || control.Get<FocusItem>() is not { IsActive: true, IsShowEffect: true } goal || goal is FocusInputItem
            || Remote.CurrentFocusItems is not { } all || !all.Contains(goal))
            return false;
        Pointers.Selected = null; // The walks type with the pointer on the field, where the focus needs not be.
        Frames(2);
        if (!goal.Object.GetAbove<LoopListContent>()) // Lists reuse their cells when the focus scrolls them.
            foreach (var direction in Way(goal, all))
                if (Remote.CurrentFocusItem != goal)
                    GoOn(direction);
        var isSteered = Remote.CurrentFocusItem == goal;
        if (!isSteered)
        {
            if (!goal || !goal.IsActive)
                return false;
            Remote.Focus(goal);
            Frames(2);
        }

        // Something behind the page adds or removes a control. Only the player's own arrows hold the focus then.
        if (isSteered && Remote.IsSteered)
            Remote.UpdateList();
        Seconds(Glide);
        if (!goal || !goal.IsActive || Remote.CurrentFocusItem != goal)
        {
            if (goal && goal.IsActive)
                Report($"[taken] {Sight.PathOf(goal.Object)}: the focus leaves {Sight.NameOf(goal.Object)} for {NameOf(Remote.CurrentFocusItem)} when other controls change.");
            return false;
        }
        var stop = Stop.At(goal);
        lastPress = (UI.Dialog.CurrentStack, stop, [.. all.Where(static item => item.IsActive)]);
        pressed.Add(goal);
        if (!goal.Object.GetAbove<NoticeTip>())
            pressedOn[UI.Dialog.CurrentStack] = stop;
        ForgetMessages();
        Seconds(.2f); // A second OK within half a second is dropped.
        Strike(Key.Return);
        Frames(1);
        return true;
    }

    /// <summary>The arrows that lead to a control, as few as possible.</summary>
    static List<FocusDirType> Way(FocusItem goal, List<FocusItem> all)
    {
        if (Remote.CurrentFocusItem is not { } start)
            return [];
        var preferred = all.FindAll(static item => item.FirstFocus);
        string[] traced = [.. Remote.FirstFocusItems];
        Dictionary<FocusItem, (FocusItem From, FocusDirType By)> came = new() { [start] = default };
        var next = new Queue<FocusItem>([start]);
        while (!came.ContainsKey(goal) && next.TryDequeue(out var at))
            foreach (var (direction, _) in arrows)
                if (at.Get(direction, all) is var to && came.TryAdd(to, (at, direction)))
                    next.Enqueue(to);
        preferred.ForEach(static item => item.FirstFocus = true);
        Array.ForEach(traced, Remote.AddFirstFocus);
        var way = new List<FocusDirType>();
        for (var at = goal; at != start && came.TryGetValue(at, out var step); at = step.From)
            way.Insert(0, step.By);
        return way;
    }

    void GoOn(FocusDirType direction)
    {
        var from = Remote.CurrentFocusItem;
        Strike(Array.Find(arrows, arrow => arrow.Direction == direction).Key);
        Seconds(Glide);
        CheckMark(from, $"after the arrow {direction}");
    }

    /// <summary>The ring has to be seen wherever the focus is.</summary>
    void CheckMark(FocusItem? from, string when)
    {
        if (!KeysWork || Remote.CurrentFocusItem is not { IsShowEffect: true } item || FocusManager.IsCovered(item.Object) || MarkFault(item) is null)
            return;
        Seconds(.6f);
        if (KeysWork && Remote.CurrentFocusItem == item && item && MarkFault(item) is { } fault && knownFaults.Add($"mark {Sight.PathOf(item.Object)} {from?.Root?.Object.Name}"))
            Report($"[mark] {Sight.PathOf(item.Object)}: {when} from {NameOf(from)}, {fault} at {Sight.NameOf(item.Object)}.");
    }

    /// <summary>Why the ring can't be seen at the focus, if it can't.</summary>
    internal static string? MarkFault(FocusItem item)
    {
        if (UI.Focus.GetBaseUI<FocusFingerTip>(UIType.Focus_FingerTip) is not { } mark || !mark || !mark.Object.ActiveInTree)
            return "there is no ring";
        if (!mark.traContent.Object.ActiveInTree)
            return FocusFingerTip.IsFaded(item) ? null : "the ring is hidden";
        return Sight.Collide(Sight.AreaOf(mark.traContent.Object), Sight.AreaOf(item.Object)) ? null : "the ring is elsewhere";
    }

    static string NameOf(FocusItem? item) => item ? Sight.NameOf(item.Object) : "nothing";

    /// <summary>After OK, the focus is on what has opened, on the control that was pressed, or on what has come into its place.</summary>
    void CheckAnswer()
    {
        if (!options.Keys || lastPress is not var (level, stop, known))
            return;
        lastPress = null;
        Within(Glide, static () => !Client.DataPack.IsBusy);
        Seconds(1);
        if (!KeysWork || Client.Ins && Client.IsInited && Client.Script.IsScriptRunning)
            return;
        if (Remote.CurrentFocusItem is not { } item)
        {
            if (new Sight().Controls.Any(control => control.Key.Get<FocusItem>() is { IsActive: true }))
                Note("lost", stop, "the focus is nowhere");
            return;
        }
        CheckMark(stop.Item, "after OK");
        var now = UI.Dialog.CurrentStack;
        var isSame = ReferenceEquals(now, level);
        var origin = isSame ? stop : pressedOn.GetValueOrDefault(now);
        if (origin is null || item == origin.Item || item.Object.GetAbove<NoticeTip>() || isSame && !known.Contains(item) || PageOf(item) != origin.Page)
            return; // The same control, or something that has opened.
        if (FirstChoice.Of(item) >= FirstChoice.Worth.Golden || item.Object.GetAbove<SkillButton>())
            return; // A choice that is complete leads on to what the page is for, and a fight that goes on to its skills.
        var isThere = origin.Item && origin.Item.IsActive && Sight.Collide(Sight.AreaOf(origin.Item.Object), origin.Area);
        if (!isThere && pressed.Contains(item))
            return; // What has closed gives the focus back to what had opened it.
        var area = Sight.AreaOf(item.Object);
        var isInPlace = Sight.Collide(area, origin.Area)
            || !isThere && (IsFirstChoice(item) || origin.List && item.Object.GetAbove<ScrollView>() == origin.List);
        if (!isInPlace)
            Note(isSame ? "answer" : "given back", stop,
                $"the focus is on {NameOf(item)} ({Sight.PathOf(item.Object)}) and not {(isThere ? "on" : "in the place of")} {origin.Name} ({origin.Path})");
    }

    /// <summary>Whether nothing on the page is more worth a press: the page may show something else now.</summary>
    static bool IsFirstChoice(FocusItem item) =>
        Remote.CurrentFocusItems is not { } all || all.TrueForAll(other => other.Root != item.Root || !other.IsActive || FirstChoice.Of(other) <= FirstChoice.Of(item));

    void Note(string kind, Stop stop, string what)
    {
        if (knownFaults.Add($"{kind} {stop.Path} {what}"))
            Report($"[{kind}] {stop.Path}: after OK at {stop.Name}, {what}.");
    }
}
