using GameUI;

namespace ZorvPlugin.Focus;

/// <summary>Adds focus and cancel items to clickable objects, so that templates need not declare them.</summary>
static class FocusSetup
{
    /// <summary>
    /// Adds focus items to new objects. A screen's close button answers the back key.
    /// </summary>
    public static void AddTo(SceneObject made)
    {
        var controls = new List<SceneObject>();
        var closers = new List<SceneObject>();
        foreach (var handler in made.GetAllBelow<IPointerClick>(hidden: true))
        {
            var o = ((Component)handler).Object;
            if (handler is AudioButton || o.Get<FocusItem>() || FillsScreen(o))
                continue;
            if (handler is DialogCloseButton or MenuBackButton or Button { Text: "取消" } || PlateOf(o) is "close" or "back")
                closers.Add(o);
            else
                controls.Add(o);
        }

        foreach (var o in closers)
            o.GetOrAdd<FocusCancelItem>();
        if (!App.Television)
            return;

        controls.RemoveAll(closers.Contains);
        foreach (var o in controls)
            AddItem(o);
        foreach (var o in closers)
            AddItem(o);

        // The city's entries are made anew after each menu. Those in the drawer have a root of their own and no names.
        if (made.Get<MainUI>())
            foreach (var o in controls)
                o.Get<FocusItem>()!.TraceFirstFocus = !o.GetAbove<FocusRoot>(hidden: true);

        foreach (var building in made.GetAllBelow<BackGroundRayCast>(hidden: true))
            AddBuilding(building.Object);
    }

    static void AddItem(SceneObject o)
    {
        if (o.Get<FocusItem>())
            return;
        if (o.Get<TextInput>())
        {
            o.Add<FocusInputItem>();
        }
        else if (o.GetAbove<ScrollView>(hidden: true))
        {
            // The cell comes into view as a whole.
            var cell = o.GetAbove<BaseLoopListItem>(hidden: true);
            if (cell || !o.GetAbove<FocusScrollViewItem>(hidden: true))
                (cell ? cell.Object : o).GetOrAdd<FocusScrollViewItem>();
            o.Add<FocusScrollViewButton>();
        }
        else
        {
            o.Add<FocusItem>();
        }
    }

    static void AddBuilding(SceneObject o)
    {
        var item = o.GetOrAdd<Focus3DItem>();
        item.AngleWeight = 2;
        item.cam = o.GetAbove<BackGroundMovement>(hidden: true)!.BgCamera;
        if (o.Child("BK/Name/plate") is var plate && plate)
            item.Target = plate.Rect;
    }

    /// <summary>Returns the sprite name of a control's first image.</summary>
    internal static string PlateOf(SceneObject o) =>
        o.GetBelow<Image>(hidden: true) is { } image && image.Sprite is var sprite && sprite ? sprite.Name : "";

    /// <summary>An object that fills the screen is a backdrop, not a control.</summary>
    static bool FillsScreen(SceneObject o) => o.Rect is var rect && rect && rect.Width >= App.Width && rect.Height >= App.Height;
}
