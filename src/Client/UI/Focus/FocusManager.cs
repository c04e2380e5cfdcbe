using GameUI;

namespace ZorvPlugin.Focus;

/// <summary>
/// Navigates the interface by remote control: arrow keys move the focus, OK clicks the focused control, and the back key clicks the
/// close button. On phones it handles only the back key.
/// </summary>
public class FocusManager : Component
{
    const int FramesOfDelay = 4;

    /// <summary>Seconds in which a control may vanish because the player has pressed it.</summary>
    const float AnswerTime = 1.5f;

    /// <summary>Frames in which a new page's controls get the focus, however long each takes.</summary>
    const int FramesOfChoice = 6;

    static readonly List<Widget> covering = [];
    static FocusManager? _ins;

    FocusInputListener keys;
    readonly FocusMemory memory = new();
    int changedIn = -1;
    double actedAt;

    /// <summary>What the OK key holds down.</summary>
    SceneObject? held;

    /// <summary>The last step that an arrow key has led.</summary>
    (FocusItem? From, FocusItem? To, FocusDirType Direction) lastMove;

    /// <summary>Arrow keys that wait for the page that is opening, or they would lead away from the one before it.</summary>
    readonly Queue<FocusDirType> arrows = [];
    int arrowsWaited;

    bool _Enable, _needUpdate;

    /// <summary>Created on first use and kept for the whole run.</summary>
    public static FocusManager Ins => _ins ? _ins : _ins = Make();

    public event Action? OnLoseFocus;
    public event Action<FocusItem>? OnGetFocus;

    // In each list, the item that was enabled last handles the key.
    public List<FocusCancelItem> CancelItems { get; } = [];
    public List<FocusShieldCancelItem> ShieldCancelItems { get; } = [];
    public List<FocusMenuItem> MenuItems { get; } = [];
    public List<FocusHomeItem> HomeItems { get; } = [];

    /// <summary>
    /// The controls that get the focus first, identified by <see cref="FocusItem.EncodeString"/> so that they survive being recreated.
    /// </summary>
    public List<string> FirstFocusItems { get; } = [];
    public List<FocusContainer> Containers { get; } = [];
    public FocusItem? CurrentFocusItem { get; private set; }

    public bool Enable
    {
        get => _Enable;
        set
        {
            if (value && !_Enable)
                InitFocus();
            _Enable = keys.Active = value;
        }
    }

    /// <summary>Whether the OK key clicks and the focus mark is shown.</summary>
    public bool ClickEnable { get; set; } = true;
    public bool BackEnable { get; set; }

    /// <summary>Whether the focus may be chosen anew. Off while a screen still registers its controls.</summary>
    public bool CanUpdate { get; set; }

    /// <summary>Whether the player has chosen the control that has the focus.</summary>
    public bool IsSteered => memory.IsSteered;

    /// <summary>Lets the focus be chosen anew at the end of the frame.</summary>
    public bool NeedUpdate { set => _needUpdate = value; }

    static FocusManager Make()
    {
        var o = new SceneObject("FocusManager(AUTO)") { SurvivesScenes = true };
        var manager = o.Add<FocusManager>();
        manager.keys = o.Add<FocusInputListener>();
        manager.keys.Active = false;
        manager.Listen();
        return manager;
    }

    public void InitFocus()
    {
        OnLoseFocus?.Invoke();
        ClickEnable = BackEnable = CanUpdate = true;
    }

    void Listen()
    {
        keys.OnPointerDown += () =>
        {
            while (arrows.Count > 0)
                Move(arrows.Dequeue()); // OK is for where they lead.
            Settle();
            if (CurrentFocusItem)
                CurrentFocusItem.OnPointerDown();
        };
        keys.OnPointerUp += () =>
        {
            actedAt = Time.RealNow;
            if (CurrentFocusItem)
                CurrentFocusItem.OnPointerUp();
        };
        keys.OnLeft += () => arrows.Enqueue(FocusDirType.Left);
        keys.OnRight += () => arrows.Enqueue(FocusDirType.Right);
        keys.OnUp += () => arrows.Enqueue(FocusDirType.Up);
        keys.OnDown += () => arrows.Enqueue(FocusDirType.Down);
        keys.OnBackDown += () => { if (FindCancelItem() is var item && item) item.OnBackDown(); };
        keys.OnBackUp += GoBack;
        keys.OnMenu += () =>
        {
            actedAt = Time.RealNow;
            if (FindMenuItem() is var item && item)
                item.OnMenu();
        };
        keys.OnHome += () => { if (HomeItems.Count > 0) HomeItems[^1].OnHome(); };
    }

    /// <summary>The player has chosen the control that has the focus.</summary>
    internal void Settle()
    {
        if (!IsSteered && CurrentFocusItem)
            CurrentFocusItem.OnSteered();
        memory.Settle();
    }

    void Move(FocusDirType direction)
    {
        Settle();
        if (!CurrentFocusItem)
        {
            OnUpdateList();
            return;
        }
        var from = CurrentFocusItem;
        Focus(Next(from, direction));
        if (CurrentFocusItem != from)
            lastMove = (from, CurrentFocusItem, direction);
    }

    /// <summary>The opposite arrow returns to where the player came from, unless something nearer lies that way.</summary>
    FocusItem Next(FocusItem from, FocusDirType direction)
    {
        var (origin, reached, taken) = lastMove;
        return Next(from, direction, CurrentFocusItems, reached == from && direction == Opposite(taken) ? origin : null);
    }

    /// <summary>Where an arrow key leads.</summary>
    /// <param name="origin">The control from which the opposite arrow has just led here.</param>
    public static FocusItem Next(FocusItem from, FocusDirType direction, List<FocusItem>? items, FocusItem? origin = null)
    {
        var next = from.Get(direction, items);
        return !origin || !origin.IsActive || items?.Contains(origin) != true || from.IsBlocked(direction) ? next
            : next == from || FirstChoice.Of(next) == FirstChoice.Worth.WayOut || from.GapTo(next) >= from.GapTo(origin) ? origin : next;
    }

    public static FocusDirType Opposite(FocusDirType direction) => direction switch
    {
        FocusDirType.Left => FocusDirType.Right,
        FocusDirType.Right => FocusDirType.Left,
        FocusDirType.Up => FocusDirType.Down,
        _ => FocusDirType.Up,
    };

    /// <summary>Whether keys go to the interface rather than to a text field. It must be read every frame.</summary>
    internal bool IsListening => keys.IsListening();

    /// <summary>Whether the back key does anything.</summary>
    public bool LeadsBack => FindCancelItem() || CancelItems.Count == 0 && GameUI.UI.Input.HasListeners;

    internal void GoBack()
    {
        actedAt = Time.RealNow;
        if (FindCancelItem() is var item && item)
            item.OnBackUp();
        else if (CancelItems.Count == 0 && GameUI.UI.Ins)
            GameUI.UI.Input.Back();
    }

    /// <summary>
    /// The latest cancel item that is not covered, because a screen can open behind another. While a shield is active, only
    /// that of the top screen counts.
    /// </summary>
    FocusCancelItem? FindCancelItem()
    {
        var last = CancelItems.FindLast(item => !IsCovered(item.Object));
        if (!last)
            return null;
        return ShieldCancelItems.Count == 0 || LastFocusContainer is { } top && top.Root == last.Root ? last : null;
    }

    /// <summary>The latest menu item, but one of the screen itself before those of the bars around it.</summary>
    FocusMenuItem? FindMenuItem()
    {
        var page = CurrentFocusItems is { } items ? FocusMemory.PageOf(items) : null;
        var own = page ? MenuItems.FindLast(item => item.Place.IsBelow(page.Place)) : null;
        return own ? own : MenuItems.LastOrDefault();
    }

    /// <summary>Clicks an object if a press of the mouse would meet it too, unless the press that ends has acted already.</summary>
    internal static void Click(SceneObject o)
    {
        if (IsWithinReach(o) && !(Ins.held == o && Pointers.HasActed))
            Pointers.Send<IPointerClick>(o);
    }

    /// <summary>Presses an object until OK is let go, also when that comes too soon for a click, or until the focus leaves.</summary>
    internal void Hold(SceneObject o)
    {
        if (!IsWithinReach(o))
            return;
        held = o;
        Pointers.HasActed = false;
        Pointers.Send<IPointerDown>(o);
    }

    /// <summary>Whether neither a higher screen covers an object nor its page is barred, as after the last blow of a fight.</summary>
    static bool IsWithinReach(SceneObject o) => !IsCovered(o) && o.GetAbove<Group>() is not { TotalTakesHits: false };

    internal static bool IsCovered(SceneObject o) => IsCovered(o, o.Rect ? o.Place.ToWorld((Vector3)o.Rect.Area.Center) : o.Place.Position);

    /// <summary>Whether a higher layer takes the clicks at a point of the interface's world.</summary>
    internal static bool IsCovered(SceneObject o, Vector3 point)
    {
        if (!MainUICamera.instance)
            return false;
        Pointers.Under((Vector2)MainUICamera.instance.UICamera.WorldToScreen(point), covering);
        return covering.Count > 0 && !covering[0].Place.IsBelow(o.Place) && FocusRoot.LayerOf(covering[0].Object) > FocusRoot.LayerOf(o);
    }

    protected override void OnLateFrame()
    {
        if (held && !(FocusInputListener.IsOkHeld && CurrentFocusItem && CurrentFocusItem.Object == held))
        {
            if (FocusInputListener.IsOkHeld)
                Greetings.GuardPresses(); // Letting go clicks nothing else, such as a button of the dialog that holding has opened.
            Pointers.Send<IPointerUp>(held);
            held = null;
        }
        if (changedIn >= 0 && changedIn < Time.Frame)
        {
            changedIn = -1;
            OnUpdateList();
        }
        var isChanging = _needUpdate || changedIn >= 0 || !CanUpdate;
        if (_needUpdate)
            ChooseAnew();
        if (arrows.Count == 0 || isChanging && ++arrowsWaited < FramesOfChoice)
            return;
        arrowsWaited = 0;
        Move(arrows.Dequeue());
    }

    void ChooseAnew()
    {
        _needUpdate = false;
        var wasSteered = IsSteered;
        var first = LastFocusItems is { Count: > 0 } items ? memory.Choose(items) : null;
        if (first)
            first.UseLerpEffect = false;
        // A control that the player has gone to, and that lost the focus to a screen above, gets it back afterwards.
        if (CurrentFocusItem && wasSteered && (!first || CurrentFocusItem.Root != first.Root))
            CurrentFocusItem.HoldFirst();
        // What has vanished by itself leaves its press to nobody else.
        if (Enable && wasSteered && !(CurrentFocusItem && CurrentFocusItem.IsActive) && Time.RealNow > actedAt + AnswerTime)
            Greetings.GuardPresses();
        Return(first);
    }

    /// <summary>Gives the focus back. A hasty OK would pay again where nothing asks first, so the keys wait a moment for the next one.</summary>
    void Return(FocusItem? item)
    {
        if (item && item != CurrentFocusItem && !item.AsksFirst && FirstChoice.Of(item) == FirstChoice.Worth.Paid)
            keys.AwaitOk();
        Focus(item);
    }

    /// <summary>The first of the controls that are most worth a press, if any can be pressed.</summary>
    public static FocusItem? Best(List<FocusItem> items) => FocusMemory.Best(items, null);

    public void OnUpdateList() => _needUpdate = CanUpdate;

    /// <summary>The controls have changed: the focus is chosen anew in the next frame.</summary>
    public void UpdateList()
    {
        if (changedIn < 0)
            changedIn = Time.Frame;
    }

    public void Register(FocusRoot root, FocusItem item, Action? onDone)
    {
        if (!Enable)
            return;
        var container = Containers.Find(known => known.Root == root);
        if (container is null)
            Containers.Add(container = new(root));
        if (!container.Items.Contains(item))
            container.Items.Add(item);
        onDone?.Invoke();
        UpdateList();
    }

    public void UnRegister(FocusRoot? root, FocusItem item)
    {
        if (!Enable)
            return;
        if (Containers.Find(known => known.Root == root) is { } container)
        {
            container.Items.Remove(item);
            if (container.Items.Count == 0)
                Containers.Remove(container);
        }
        UpdateList();
    }

    /// <summary>The controls of the screen on top.</summary>
    public FocusContainer? LastFocusContainer
    {
        get
        {
            foreach (var container in Containers)
                container.Items.RemoveAll(static item => !item);
            Containers.RemoveAll(static container => container.Items.Count == 0 || !container.Root);
            FocusContainer? last = null;
            foreach (var container in Containers)
            {
                container.Root.Follow();
                if (last is null || container.Root.PriorityLevel >= last.Root.PriorityLevel)
                    last = container;
            }
            return last;
        }
    }

    /// <summary>The candidates when the focus is chosen anew: all that arrow keys can reach then, also where a dialog has brought bars along.</summary>
    public List<FocusItem>? LastFocusItems => LastFocusContainer is { } top ? ItemsBeside(top.Root) : null;

    /// <summary>Where arrow keys can lead from the control that has the focus.</summary>
    public List<FocusItem>? CurrentFocusItems =>
        CurrentFocusItem && CurrentFocusItem.Root && ItemsBeside(CurrentFocusItem.Root) is { Count: > 0 } items ? items : null;

    List<FocusItem> ItemsBeside(FocusRoot root)
    {
        var items = new List<FocusItem>();
        foreach (var container in Containers)
        {
            container.Root.Follow();
            if (container.Root == root || root.RootLayer != 0 && container.Root.RootLayer == root.RootLayer)
                items.AddRange(container.Items);
        }
        return items;
    }

    /// <inheritdoc cref="FocusMemory.NoteUse"/>
    internal void NoteUse(FocusItem item) => memory.NoteUse(item);

    /// <inheritdoc cref="FocusMemory.UsedOn"/>
    internal string? UsedOn(Place screen) => memory.UsedOn(screen);

    /// <inheritdoc cref="FocusMemory.ReturnTo"/>
    internal void ReturnTo(Place screen, string path) => memory.ReturnTo(screen, path);

    /// <inheritdoc cref="FocusMemory.Prefer"/>
    internal void Prefer(FocusItem next) => memory.Prefer(next);

    /// <inheritdoc cref="FocusMemory.Forget"/>
    internal void Forget(Place screen) => memory.Forget(screen);

    public void Focus(FocusItem? item)
    {
        if (item == CurrentFocusItem)
            return;
        var last = CurrentFocusItem;
        CurrentFocusItem = item;
        memory.NoteFocus(item);
        if (last)
            last.OnLostFocuse();
        if (item)
        {
            item.OnFocused();
            OnGetFocus?.Invoke(item);
        }
        else
        {
            OnLoseFocus?.Invoke();
        }
    }

    /// <summary>
    /// Gives the focus to a screen that has come by itself. Returns the control that the player was on and is to find again by
    /// <see cref="FocusItem.HoldFirst"/>.
    /// </summary>
    internal FocusItem? Interrupt(FocusItem item)
    {
        var left = IsSteered && CurrentFocusItem && CurrentFocusItem.Root != item.Root ? CurrentFocusItem : null;
        Focus(item);
        return left;
    }

    /// <summary>Focuses an item a few frames later, unless the focus has moved to another screen meanwhile.</summary>
    public void FocusDelayed(FocusItem? item)
    {
        StartRoutine(Later());

        System.Collections.IEnumerator Later()
        {
            for (var i = 0; i < FramesOfDelay; i++)
                yield return null;
            if (!CurrentFocusItem || !item || CurrentFocusItem.Root == item.Root)
                Focus(item);
        }
    }

    public bool ContainsFirstFocus(string item) => FirstFocusItems.Contains(item);
    public void RemoveFirstFocus(string item) => FirstFocusItems.Remove(item);

    public void AddFirstFocus(string item)
    {
        if (!ContainsFirstFocus(item))
            FirstFocusItems.Add(item);
    }
}
