using GameUI;

namespace ZorvPlugin.Focus;

/// <summary>A building of the city. With the focus it slides into view.</summary>
public class Focus3DItem : FocusItem
{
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
        var place = ignorePos || !Target ? Place.Position : Target.ToWorld((Vector3)Target.Area.Center);
        return MainUICamera.instance.UICamera.ScreenToWorld(cam.WorldToScreen(place)) with { Z = 0 };
    }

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
