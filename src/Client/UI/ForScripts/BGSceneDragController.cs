namespace GameUI;

/// <summary>Keeps a scenery that scrolls both ways within its edges, or a little beyond.</summary>
public sealed class BGSceneDragController : Component
{
    static BGSceneDragController? instance;

    public ScrollView rectContent;

    /// <summary>How far it may overshoot its edges, as a fraction of the scroll range.</summary>
    public float verticalPlus;
    public float horizontalPlus;

    public static BGSceneDragController? Instance => instance ? instance : instance = Scenes.Find<BGSceneDragController>();

    protected override void OnStarted() => rectContent.Scrolled.Add(DragControll);

    public void DragControll(Vector2 scroll) => SetBGRectPos(
        Math.Clamp(rectContent.Position.X, -horizontalPlus, 1 + horizontalPlus),
        Math.Clamp(rectContent.Position.Y, -verticalPlus, 1 + verticalPlus));

    public void SetBGRectPos(float posX, float posY) => rectContent.Position = new(posX, posY);
}
