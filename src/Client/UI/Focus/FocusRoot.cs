using GameUI;

namespace ZorvPlugin.Focus;

/// <summary>
/// The top of a screen whose controls belong together. Templates may leave it out: a screen then gets one that follows the
/// layer it is shown on.
/// </summary>
public class FocusRoot : Component
{
    /// <summary>The root with the highest level gets the focus first.</summary>
    public int PriorityLevel;

    /// <summary>Arrow keys move between all roots with the same number. A root with 0 stands alone.</summary>
    public int RootLayer;

    /// <summary>Whether the focus has been chosen on this screen since it was opened.</summary>
    internal bool IsKnown { get; set; }

    /// <summary>Whether it is a screen of its own beside the bars. The city and its controls belong together.</summary>
    internal bool IsPage => Object.Get<BaseUI>() && !Object.Get<MainUI>();

    /// <summary>Whether it is one of the bars that most menus share.</summary>
    internal bool IsBar => IsPurse || Object.Get<BottomBoard>();

    /// <summary>Whether it is the bar above, with the purse and its neighbours.</summary>
    internal bool IsPurse => Object.Get<TopBoard>();

    bool followsLayer;

    protected override void OnDisabled() => IsKnown = false;

    /// <summary>The root above an object, made when there is none.</summary>
    public static FocusRoot Of(SceneObject o)
    {
        if (o.GetAbove<FocusRoot>(hidden: true) is { } root)
            return root;
        root = TopOf(o).Add<FocusRoot>();
        root.followsLayer = true;
        return root;
    }

    static SceneObject TopOf(SceneObject o) =>
        o.GetAbove<BaseItem>(hidden: true) is { } screen ? screen.Object :
        o.GetAbove<BackGroundMovement>(hidden: true) is { } city ? city.Object : o.Place.Root.Object;

    /// <summary>Updates the priority, because screens change their layers while they are open.</summary>
    internal void Follow()
    {
        if (!followsLayer)
            return;
        RootLayer = LayerOf(Object);
        PriorityLevel = RootLayer - CityLayer;
    }

    /// <summary>Layers are counted in steps of dialogs. The city shares the lowest one of them.</summary>
    const int LayersApart = 100, CityLayer = 2 * LayersApart + 1;

    /// <summary>The number of the layer an object is drawn on; what covers it has a higher one.</summary>
    internal static int LayerOf(SceneObject o)
    {
        var canvas = o.GetAbove<Canvas>(hidden: true);
        while (canvas && !canvas.IsRoot && !canvas.OwnOrder)
            canvas = canvas.Place.Parent!.Object.GetAbove<Canvas>(hidden: true);
        return !canvas || canvas.SortingLayer == 0 ? CityLayer : canvas.SortingLayer * LayersApart + canvas.Order / ModDialog.OrderStep + 1;
    }
}
