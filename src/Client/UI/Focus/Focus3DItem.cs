using GameUI;

namespace ZorvPlugin.Focus;

/// <summary>A building of the city. With the focus it slides into view.</summary>
public class Focus3DItem : FocusItem
{
    /// <summary>The part of the screen's width that the controls take at either side.</summary>
    const float Side = .08f;

    /// <summary>The camera that draws the building.</summary>
    public Camera cam;

    BackGroundMovement? bgMove;
    BackGroundRayCast? entrance3D;

    protected override void OnStarted()
    {
        bgMove = Object.GetAbove<BackGroundMovement>(hidden: true);
        entrance3D = Object.Get<BackGroundRayCast>();
    }

    /// <summary>Where the building is seen in the interface's world.</summary>
    public override Vector3 GetFocusPos(bool ignorePos = false)
    {
        var place = !Target ? Place.Position : Target.ToWorld((Vector3)Target.Area.Center);
        return MainUICamera.instance.UICamera.ScreenToWorld(cam.WorldToScreen(place)) with { Z = 0 };
    }

    /// <summary>
    /// Keys lead from building to building before they lead out of the city. Buildings stand in no rows that could end, so what lies
    /// aside is always found.
    /// </summary>
    public override FocusItem? Search(Vector3 dir, List<FocusItem> list) =>
        NearestBuilding(dir, list) is var building && building ? building
        : base.Search(dir, list) is var found && found ? found
        : Search(dir, list, Dot);

    /// <summary>The nearest building ahead comes first, even if one far away stands straighter in line.</summary>
    FocusItem? NearestBuilding(Vector3 dir, List<FocusItem> list)
    {
        var from = GetFocusPos(true);
        return list.FindAll(item => item is Focus3DItem && item != this && item.IsActive && Straightness(item) > (dir.Y == 0 ? Ahead : Between))
            .MinBy(item => Vector3.Distance(item.GetFocusPos(true), from) / Straightness(item));

        float Straightness(FocusItem item) => Vector3.Dot(dir, (item.GetFocusPos(true) - from).Normalized);
    }

    /// <summary>Buildings out of sight or behind the controls at both sides are reached from other buildings only.</summary>
    protected override bool Admits(FocusItem from, Vector3 at) =>
        from is Focus3DItem || MainUICamera.instance.UICamera.WorldToScreen(at).X / App.Width is > Side and < 1 - Side;

    public override void OnFocused()
    {
        if (Manager.ClickEnable)
            OnGetFocus();
        if (entrance3D && bgMove)
            bgMove.SetPositionByTarget(Place, instant: false);
    }

    public override void DoPointerClick()
    {
        if (IsShowEffect && Manager.ClickEnable && entrance3D && !FocusManager.IsCovered(Object, GetFocusPos()))
            entrance3D.Enter();
        HoldFirst();
    }
}
