namespace Engine;

/// <summary>
/// Draws the widgets below it. A UI camera sees the root canvas at .1 world units per pixel; a nested canvas can have its own sorting
/// order, which may change each frame.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>World units per design pixel.</summary>
    public const float Unit = .1f;

    static readonly List<Canvas> all = [];

    // The results of the last traversal, outermost first. Nested canvases with their own order keep their own lists.
    readonly List<Canvas> nested = [];
    readonly List<LayoutGroup> groups = [];
    readonly List<FitContent> fitted = [];
    readonly List<ClipArea> clips = [];
    (Group? Group, ClipArea? Clip, Control? Control) around;
    int listedVersion = -1, number;

    Vector2 reference = new(App.Width, App.Height);
    float matchHeight;
    bool ownOrder;

    /// <summary>All canvases that are on, in drawing order.</summary>
    public static IReadOnlyList<Canvas> All => all;

    /// <summary>Only the root canvas has one.</summary>
    public Camera? Camera { get; set; }
    public int SortingLayer { get; set; }

    /// <summary>Whether a nested canvas is drawn by its own sorting order rather than in tree order.</summary>
    public bool OwnOrder
    {
        get => ownOrder;
        set
        {
            if (ownOrder == value)
                return;
            ownOrder = value;
            listedVersion = -1;
            Drawn.Clear();
            if (Object)
                Place.BranchChanged();
        }
    }

    public int Order { get; set; }

    /// <summary>Pointer events reach the widgets of this canvas.</summary>
    public bool TakesHits { get; set; } = true;

    public bool IsRoot => Above is null;

    public Canvas Root
    {
        get
        {
            var root = this;
            while (root.Above is { } above)
                root = above;
            return root;
        }
    }

    /// <summary>The design size that the root canvas fits into the screen, by its width (0) or its height (1).</summary>
    public Vector2 Reference
    {
        get => reference;
        set
        {
            reference = value;
            FitScreen();
        }
    }

    public float MatchHeight
    {
        get => matchHeight;
        set
        {
            matchHeight = value;
            FitScreen();
        }
    }

    /// <summary>Design pixels per canvas pixel.</summary>
    public float ScaleFactor =>
        MathF.Pow(App.Width / reference.X, 1 - matchHeight) * MathF.Pow(App.Height / reference.Y, matchHeight);

    /// <summary>The visible widgets of this canvas in drawing order, brought up to date by the layout step.</summary>
    internal List<Widget> Drawn { get; } = [];

    Canvas? Above => Place.Parent is { } parent && parent ? parent.Object.GetAbove<Canvas>(hidden: true) : null;

    protected internal override void OnCreated() => FitScreen();

    protected internal override void OnEnabled()
    {
        all.Add(this);
        listedVersion = -1;
    }

    protected internal override void OnDisabled()
    {
        all.Remove(this);
        Drawn.Clear();
    }

    internal static void UpdateAll()
    {
        for (var i = 0; i < all.Count; i++)
            if (all[i].IsRoot)
                all[i].Update();
        Sort();
    }

    internal static void Reset() => all.Clear();

    void Update()
    {
        if (listedVersion != Place.BranchVersion)
        {
            List(default);
            var count = 0;
            Number(ref count);
        }
        PlaceGroups();
        Refresh();
    }

    void PlaceGroups()
    {
        foreach (var group in groups)
            if (group.NeedsPlacing())
                PlaceAround(group);
        foreach (var fit in fitted)
            if (fit.IsMarked)
                PlaceAround(fit);
        foreach (var canvas in nested)
            canvas.PlaceGroups();
    }

    /// <summary>An exception from one widget must not break the layout of other groups.</summary>
    static void PlaceAround(Component component)
    {
        try { Layout.UpdateAround((RectPlace)component.Place); }
        catch (Exception e) { Log.Exception(e, component); }
    }

    void Refresh()
    {
        foreach (var widget in Drawn)
            widget.Refresh();
        foreach (var clip in clips)
            clip.Update();
        foreach (var canvas in nested)
            canvas.Refresh();
    }

    void List((Group? Group, ClipArea? Clip, Control? Control) around)
    {
        this.around = around;
        listedVersion = Place.BranchVersion;
        Drawn.Clear();
        nested.Clear();
        groups.Clear();
        fitted.Clear();
        clips.Clear();
        List(Place, around.Group, around.Clip, around.Control);
    }

    void List(Place at, Group? group, ClipArea? clip, Control? control)
    {
        var components = at.Object.All;
        foreach (var component in components)
            if (component is Canvas { OwnOrder: true, IsEnabled: true } canvas && canvas != this)
            {
                nested.Add(canvas);
                if (canvas.listedVersion != at.BranchVersion || canvas.around != (group, clip, control))
                    canvas.List((group, clip, control));
                return;
            }

        foreach (var component in components)
        {
            if (!component.IsEnabled)
                continue;
            switch (component)
            {
                case Group own:
                    own.Above = group;
                    group = own;
                    break;
                case Control own:
                    control = own;
                    break;
                case LayoutGroup own:
                    groups.Add(own);
                    break;
                case FitContent own:
                    fitted.Add(own);
                    break;
            }
        }

        var clipBelow = clip;
        foreach (var component in components)
        {
            if (!component.IsEnabled)
                continue;
            if (component is Widget widget)
            {
                widget.Group = group;
                widget.ClipArea = clip;
                widget.Control = control;
                Drawn.Add(widget);
            }
            else if (component is ClipArea own)
            {
                own.Above = clip;
                clipBelow = own;
                clips.Add(own);
            }
        }

        foreach (var child in at.Children)
            if (child.Object.Active)
                List(child, group, clipBelow, control);
    }

    /// <summary>Numbers the canvases in tree order, which breaks ties in the sorting order.</summary>
    void Number(ref int count)
    {
        number = count++;
        foreach (var canvas in nested)
            canvas.Number(ref count);
    }

    /// <summary>Sorts in place, because the order rarely changes between frames.</summary>
    static void Sort()
    {
        for (var i = 1; i < all.Count; i++)
        {
            var canvas = all[i];
            var at = i;
            for (; at > 0 && canvas.IsBefore(all[at - 1]); at--)
                all[at] = all[at - 1];
            all[at] = canvas;
        }
    }

    bool IsBefore(Canvas other) =>
        SortingLayer != other.SortingLayer ? SortingLayer < other.SortingLayer :
        Order != other.Order ? Order < other.Order : number < other.number;

    void FitScreen()
    {
        if (!Object || !IsRoot || Place is not RectPlace rect)
            return;
        var scale = ScaleFactor;
        rect.Size = new Vector2(App.Width, App.Height) / scale;
        rect.LocalScale = Vector3.One * (Unit * scale);
    }
}
