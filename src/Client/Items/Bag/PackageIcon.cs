namespace GameUI;

/// <summary>The bag on the battle screens, which dropped items fly to.</summary>
public sealed class PackageIcon : CollectIcon
{
    public static Vector3 pos { get; private set; }
    public static PackageIcon ins { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        ins = this;
    }

    protected override void OnStarted() => pos = Place.Position;
}
