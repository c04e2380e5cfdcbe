/*
 * SetData stores the route and a start delay; OnFrame counts the delay down, then eases the item
 * to its target and derives alpha and scale from the distance covered. An item beyond the visible
 * width also scrolls its parent.
 */
namespace GameUI;

/// <summary>A reward that fades in and grows as it slides to its place in the row.</summary>
public sealed class VictoryGoodsItem : Component, IPointerClick
{
    const float Interval = .15f, SmoothTime = .1f, Near = .01f;

    public Text labName;
    public CommonItemIcon itemIcon;
    public Group altarWidget;

    /// <summary>The initial scale of <see cref="altarWidget"/>.</summary>
    public Vector3 iniScale;

    Vector3 targetLocalPos, iniLocalPos, v3Speed;
    Vector2 sliderTargetPos, sliderSpeed;
    RectPlace? parentRectTrans;
    /// <summary>
    /// Negative means that no start is pending.
    /// </summary>
    float startTime = -1, parentWidth;
    bool startTween;

    public ItemData? data { get; private set; }

    public void SetItemData(ItemData? data, int amount)
    {
        // Without data the name, icon and earlier data stay as they are.
        if (data == null)
            return;
        this.data = data;
        labName.Value = data.Name;
        itemIcon.SetItemIconData(data, amount, "");
    }

    /// <param name="index">The position in the row; later items start later.</param>
    /// <param name="parentWidth">The visible width of the row. An item beyond it scrolls the row.</param>
    public void SetData(ItemData? data, int amount, int index, Vector3 iniLocalPos, Vector3 targetLocalPos, float parentWidth)
    {
        (this.iniLocalPos, this.targetLocalPos, this.parentWidth) = (iniLocalPos, targetLocalPos, parentWidth);
        SetItemData(data, amount);
        startTime = index * Interval;
        altarWidget.Alpha = 0;
        parentRectTrans = Place.Parent as RectPlace;
        // With a width of 500, a target at 600 and an item 80 wide, the row scrolls to -180, which
        // brings the item's far edge to the border.
        sliderTargetPos = new(parentWidth - targetLocalPos.X - Object.Rect!.Width, 0);
    }

    public void OnPointerClick(PointerEvent e) => ItemInfoTipDialog.Show(data);

    protected override void OnFrame()
    {
        if (startTime >= 0)
        {
            startTime -= Time.Delta;
            if (startTime < 0)
                (startTween, altarWidget.Alpha) = (true, 1);
        }
        if (!startTween)
            return;

        var now = Place.LocalPosition = Maths.Smooth(Place.LocalPosition, targetLocalPos, ref v3Speed, SmoothTime);
        var way = iniLocalPos.X - targetLocalPos.X;
        // From 300 to 100, standing at 150 gives .75. A route with almost no width counts as
        // finished, since dividing by it would be meaningless.
        var part = MathF.Abs(way) <= Near ? 1 : (iniLocalPos.X - now.X) / way;
        if (targetLocalPos.X > parentWidth && parentRectTrans)
            parentRectTrans.AnchoredPosition = Maths.Smooth(parentRectTrans.AnchoredPosition, sliderTargetPos, ref sliderSpeed, SmoothTime);

        // Smoothing only creeps towards its target, so the last hundredth is skipped to let the
        // animation end.
        if (part >= .99f)
            part = 1;
        altarWidget.Alpha = part;
        altarWidget.Place.LocalScale = iniScale + (Vector3.One - iniScale) * part;
        // The name appears shortly before the end. A frame that shows it can't also finish, so the
        // tween stops on a later one.
        if (part > .95f && !labName.Object.Active)
            labName.Object.Active = true;
        else if (part >= 1)
            startTween = false;
    }
}
