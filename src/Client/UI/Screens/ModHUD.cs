using Game;

namespace GameUI;

/// <summary>The layer of a battle's bars and numbers, shown and hidden as a whole.</summary>
public class ModHUD() : UIModule(0)
{
    readonly List<Rect> controls = [];
    readonly List<Widget> widgets = [];
    double foundAt = double.NegativeInfinity;
    Group group = null!;

    protected override void OnStarted() => group = Object.GetOrAdd<Group>();

    /// <summary>While somebody is filmed from near, all that it shows would hang in the air.</summary>
    protected override void OnLateFrame() => group.Alpha = FightShow.instance is { IsAlone: true } ? 0 : 1;

    /// <summary>Where the open screen shows anything but shades over the battle, in this layer's pixels. It may be half a second old.</summary>
    internal List<Rect> Controls
    {
        get
        {
            const float pause = .5f;
            if (Time.RealNow - foundAt >= pause)
                FindControls();
            return controls;
        }
    }

    /// <summary>Shows the layer, but only while a battle is on the screen.</summary>
    public void ShowUI()
    {
        if (GameUIInterface.IsInGameSight)
            Object.Active = true;
    }

    public override void CloseUI() => Object.Active = false;

    void FindControls()
    {
        const float largest = .4f, faintest = .2f;
        foundAt = Time.RealNow;
        controls.Clear();
        widgets.Clear();
        UI.Dialog.Object.GetAllBelow(widgets);
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var widget in widgets)
        {
            widget.Rect.WorldCorners(corners);
            if (widget.Object.GetAbove<ClipArea>() is var view && view) // What has been scrolled out of a list lies over nothing.
                CutTo(view.WorldArea, corners);
            Vector3 one = Place.ToLocal(corners[0]), other = Place.ToLocal(corners[2]);
            var area = new Rect(Math.Min(one.X, other.X), Math.Min(one.Y, other.Y), MathF.Abs(other.X - one.X), MathF.Abs(other.Y - one.Y));
            if (!widget.Active || widget.Color.A <= faintest || HasLeft(widget) || area.Width <= 0 || area.Height <= 0
                || area.Width >= App.Width * largest || area.Height >= App.Height * largest)
                continue;
            controls.Add(area);
        }

        static void CutTo(Rect view, Span<Vector3> corners)
        {
            foreach (ref var corner in corners)
                corner = new(Math.Clamp(corner.X, view.X, view.Right), Math.Clamp(corner.Y, view.Y, view.Top), corner.Z);
        }

        static bool HasLeft(Widget widget) => widget.Object.GetAbove<Group>() is var group && group && group.Alpha <= faintest && !group.Object.Get<StepBack>();
    }
}
