namespace GameUI;

/// <summary>A panel that a toggle lets slide in from the side.</summary>
public sealed class ShrinkWindow : Component
{
    public Place Context;

    /// <summary>Catches clicks outside the panel while it is open.</summary>
    public SceneObject Shiled;

    /// <summary>The x position of the open panel. The closed panel is at 0.</summary>
    public float moveX = -780;
    public float moveTime = .2f;
    public Toggle showButton;

    bool isShow;
    float tempSpeed, toPosX;

    protected override void OnFrame()
    {
        if (showButton.On != isShow)
        {
            isShow = showButton.On;
            Shiled.Active = isShow;
            toPosX = isShow ? moveX : 0;
        }
        var at = Context.LocalPosition;
        if (at.X != toPosX)
            Context.LocalPosition = at with { X = Maths.Smooth(at.X, toPosX, ref tempSpeed, moveTime) };
    }

    public bool IsOpen => showButton.On;

    public void CloseWindow() => showButton.On = false;
}
