namespace GameUI;

/// <summary>The entries below the main screen and most menus; on television they stand on the left.</summary>
public sealed class BottomBoard : BaseItem
{
    public static BottomBoard? instance { get; private set; }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }
}
