/*
 * Compares the coin amount with the last one shown on each frame, and rewrites the label only when
 * it differs.
 */
namespace GameUI;

/// <summary>Shows the player's conquest coins, and pulses when they change.</summary>
public sealed class ConquestStoreTopBoard : Component
{
    const int Unread = -1;

    public Text labCoin;
    public TweenScale scaCoin;

    int _coinValue = Unread;

    protected override void OnStarted() => OnFrame();

    protected override void OnFrame()
    {
        if (!Client.IsInited)
            return;
        var coins = Client.Me.ConquestCoin.Amount;
        if (coins == _coinValue)
            return;
        labCoin.Value = CommonUtil.Grouped(coins);
        scaCoin.Reset();
        // The first reading just fills the label; without this check, opening the board would
        // pulse too.
        if (_coinValue != Unread)
            scaCoin.Play();
        _coinValue = coins;
    }
}
