namespace Game;

/// <summary>A ring on the ground that a guide asks the player to tap.</summary>
public class GuideRing : Component
{
    const float Reach = 1000;

    public static GuideRing? ins { get; private set; }

    /// <summary>The mask of the layers on which a tap counts.</summary>
    public int thisLayer;
    public Action? clickAciton;

    public static void ShowGuideRing(Vector3 pos, Action? clickAction)
    {
        if (!ins)
            GameObjectUtility.LoadAndIns("GuideRing", pos, Quaternion.Identity);
        ins!.Object.Active = true;
        ins.Place.Position = pos;
        ins.clickAciton = clickAction;
    }

    public static void HideGuideRing()
    {
        if (ins)
            ins.Object.Active = false;
    }

    protected override void OnCreated() => ins = this;

    protected override void OnFrame()
    {
        if (Input.PointerPressed && Camera.Main is var camera && camera && Physics.Any(camera.ScreenRay(Input.Pointer), Reach, thisLayer))
            clickAciton?.Invoke();
    }
}
