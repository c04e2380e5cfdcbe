namespace GameUI;

/// <summary>Tells scripts whether the player's finger is on a skill's range.</summary>
public sealed class HelpTapCollider : Singleton<HelpTapCollider>
{
    public int thisLayer = Layers.All;

    /// <summary>Keeps its value while the pointer is not held.</summary>
    public bool IsIn { get; private set; }

    protected override void OnFrame()
    {
        if (Input.PointerHeld)
            IsIn = Physics.Cast(MainUICamera.instance.UICamera.ScreenRay(Input.Pointer), out var hit, 1000, thisLayer)
                && hit.Collider.Object.Tag == "SkillRange";
    }
}
