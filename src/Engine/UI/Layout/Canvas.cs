namespace Engine;

/// <summary>
/// Draws the widgets below it. The root canvas is seen by a UI camera at .1 world unit a pixel; a nested one has a sorting
/// order of its own, which may change each frame.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>World units of a design pixel.</summary>
    public const float Unit = .1f;

    static readonly List<Canvas> all = [];

    // Of root canvases: what the last walk through their branch has found, outer ones first.
    readonly List<Canvas> nested = [];
    readonly List<LayoutGroup> groups = [];
    readonly List<FitContent> fitted = [];
    readonly List<ClipArea> clips = [];
    int listedVersion = -1;
    int place;

    Vector2 reference = new(1080, 1920);
    float matchHeight;
    bool ownOrder;

    /// <summary>All canvases that are on, in drawing order.</summary>
    public static IReadOnlyList<Canvas> All => all;

    /// <summary>Only the root canvas has one.</summary>
    public Camera? Camera { get; set; }
    public int SortingLayer { get; set; }

    /// <summary>Nested canvases with their own order are drawn in it; without, they follow the tree.</summary>
    public bool OwnOrder
    {
        get => ownOrder;
        set
        {
            if (ownOrder == value) return;
            ownOrder = value;
            if (Object) Place.BranchChanged();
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
            while (root.Above is { } above) root = above;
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

    /// <summary>Design pixels a canvas pixel.</summary>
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
            if (all[i].IsRoot) all[i].Update();
        Sort();
    }

    internal static void Reset() => all.Clear();

    void Update()
    {
        if (listedVersion != Place.BranchVersion) List();
        foreach (var group in groups)
            if (group.NeedsPlacing()) Layout.UpdateAround((RectPlace)group.Place);
        foreach (var fit in fitted)
            if (fit.IsMarked) Layout.UpdateAround((RectPlace)fit.Place);

        Refresh();
        foreach (var canvas in nested) canvas.Refresh();
        foreach (var clip in clips) clip.Update();
    }

    void Refresh()
    {
        foreach (var widget in Drawn) widget.Refresh();
    }

    void List()
    {
        listedVersion = Place.BranchVersion;
        Drawn.Clear();
        nested.Clear();
        groups.Clear();
        fitted.Clear();
        clips.Clear();
        List(Place, this, null, null, null);
    }

    void List(Place at, Canvas canvas, Group? group, ClipArea? clip, Control? control)
    {
        var components = at.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].IsEnabled) continue;
            switch (components[i])
            {
                case Canvas { OwnOrder: true } own when own != this:
                    own.Drawn.Clear();
                    nested.Add(own);
                    own.place = nested.Count;
                    canvas = own;
                    break;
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
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].IsEnabled) continue;
            if (components[i] is Widget widget)
            {
                widget.Group = group;
                widget.ClipArea = clip;
                widget.Control = control;
                canvas.Drawn.Add(widget);
            }
            else if (components[i] is ClipArea own)
            {
                own.Above = clip;
                clipBelow = own;
                clips.Add(own);
            }
        }

        for (var i = 0; i < at.ChildCount; i++)
            if (at.Child(i) is var child && child.Object.Active) List(child, canvas, group, clipBelow, control);
    }

    /// <summary>Sorts in place: from frame to frame hardly anything changes its order.</summary>
    static void Sort()
    {
        for (var i = 1; i < all.Count; i++)
        {
            var canvas = all[i];
            var at = i;
            for (; at > 0 && canvas.IsBefore(all[at - 1]); at--) all[at] = all[at - 1];
            all[at] = canvas;
        }
    }

    bool IsBefore(Canvas other) =>
        SortingLayer != other.SortingLayer ? SortingLayer < other.SortingLayer :
        Order != other.Order ? Order < other.Order : place < other.place;

    void FitScreen()
    {
        if (!Object || !IsRoot || Place is not RectPlace rect) return;
        var scale = ScaleFactor;
        rect.Size = new Vector2(App.Width, App.Height) / scale;
        rect.LocalScale = Vector3.One * (Unit * scale);
    }
}
