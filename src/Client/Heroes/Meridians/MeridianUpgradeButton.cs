/*
 * Turns presses on the upgrade button into stones or a breakthrough. A held press runs OnDown
 * again and again, each time putting one stone in locally, and the release sends what is pending;
 * a click handles a single stone or, on a full rank, opens UpgradeRank.
 */
namespace GameUI;

/// <summary>A tap puts one stone into the meridian, holding puts in many and sends them together; a full rank breaks through.</summary>
public sealed class MeridianUpgradeButton : Component, IHoldable
{
    /// <summary>Seconds until a held press begins to repeat.</summary>
    public float needWaitforSec = .4f;
    public int perSec = 12;

    DelayedCall? repeating;

    static MeridianPage Page => MeridianPage.instance!;

    public void OnPointerDown(PointerEvent e) => repeating = CallLater(OnDown, needWaitforSec, 1f / perSec);
    public void OnPointerUp(PointerEvent e) => CancelCallFunc();
    /// <summary>
    /// Only stops the repeat; pending stones are left to the page's ClearData.
    /// </summary>
    protected override void OnDisabled() => repeating?.Cancel();

    /// <summary>One repeat of a held press.</summary>
    public void OnDown()
    {
        if (!CharacterBoard.ShowHeroInfo.IsUnlocked || Page.MeridianInfo is not { } meridian)
        {
            repeating?.Cancel();
            return;
        }
        // Stops the repeat but not this run: with no stones left, UpgradeMeridian is still called
        // once and shows the shortage.
        if (meridian.UpgradeState || meridian.IsMaxMeridianRank || MeridianInfo.Stone.NowAmount == 0)
            repeating?.Cancel();
        if (!meridian.UpgradeState)
        {
            Pointers.HasActed = true;
            Page.UpgradeMeridian();
        }
        else if (Pointers.HasActed)
            TextTip.Show("经脉已注满");
    }

    public void CancelCallFunc()
    {
        repeating?.Cancel();
        // Sends what the hold has gathered; with nothing left to send, PutStone makes no request.
        Page.MeridianInfo?.PutStone(null);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!CharacterBoard.ShowHeroInfo.IsUnlocked)
        {
            TextTip.Show("请先获得该英雄");
        }
        else if (Page.MeridianInfo is { UpgradeState: true })
        {
            Page.UpgradeRank(() => AudioController.Instance.PlayUISfx(AudioName.Audio_Ranking_Up));
        }
        else
        {
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
            Page.UpgradeMeridian();
            Page.MeridianInfo?.PutStone(null);
        }
    }
}
