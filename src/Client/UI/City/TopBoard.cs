namespace GameUI;

/// <summary>The bar above the main screen and most menus: the player, the experience and the purse.</summary>
public sealed class TopBoard : BaseItem
{
    public static TopBoard? instance { get; private set; }

    public Text labGold;
    public Text labGem;
    public Text labBattlePoint;
    public Text txtExp;

    /// <summary>Pulses of values that have changed.</summary>
    public TweenScale scaGold;
    public TweenScale scaGem;
    public TweenScale scaBattlePoint;
    public CommonRedPoint redPoint;
    public Slider sldExp;

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }
}
