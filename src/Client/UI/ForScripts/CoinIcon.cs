/*
 * Creation publishes the icon in ins, but pos is taken only at start and does not follow later
 * movement.
 */
namespace GameUI;

/// <summary>The symbol that coins fly to.</summary>
public sealed class CoinIcon : CollectIcon
{
    public static Vector3 pos { get; private set; }
    public static CoinIcon ins { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        ins = this;
    }

    protected override void OnStarted() => pos = Place.Position;
}
