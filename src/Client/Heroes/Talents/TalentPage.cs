/*
 * Runs the talent page of one hero: it binds the talents to list cells, counts locks and powder,
 * and sends the request that rolls new talents. SetData picks the hero and must run before the
 * methods that read info. Counts are taken from the cells, while the locks themselves stand in the
 * static Locked, which the cells change. A reset goes from ResetTalent through the confirming
 * dialog to SendReset, whose reply leads back to SetData.
 */
namespace GameUI;

/// <summary>The hero's three talents: upgrading them, locking them and rolling new ones.</summary>
public sealed class TalentPage : CharacterBoardPage<TalentPage>
{
    /// <summary>
    /// Seconds between the page's own redraw after a reset and the update of the whole board.
    /// </summary>
    const float RefreshDelay = .3f;

    static readonly Purpose<List<TalentInfo>> lockedTalents = new([]);

    public HeroFigure figure;

    /// <summary>The powder held.</summary>
    public Text labHeroShip;
    public Text labTalentLock;

    /// <summary>The locks in use. Its parent hides while there are none.</summary>
    public Text labUseLock;
    public Image imgResetButton;
    public LoopListContent Content;

    HeroInfo info;

    /// <summary>The shown hero's talents that the next reset keeps. Only this list knows them.</summary>
    internal static List<TalentInfo> Locked { get => lockedTalents.Value; set => lockedTalents.Value = value; }

    /// <summary>
    /// Skips cells whose talent isn't the shown hero's, so that they are neither counted nor
    /// refreshed. The query runs anew at each use.
    /// </summary>
    IEnumerable<TalentListItem> Cells =>
        Content.GetItemList().OfType<TalentListItem>().Where(cell => info.Talents.Contains(cell.Info)).OrderBy(cell => cell.Info.Index);

    public override void SetData(HeroInfo? hero)
    {
        if (hero == null)
        {
            Log.Error("info is null");
            return;
        }
        info = hero;
        // Drops locks on talents that the hero doesn't have, such as another hero's or ones just
        // replaced. This precedes the filling of the list, because the cells read Locked to choose
        // their icon.
        Locked = Locked.FindAll(hero.Talents.Contains);
        figure.Hero = hero.Data.Data.Prefab;
        Content.setData(hero.Talents.ToList(), false);
        PlaxoGrey.SetGreyMaterailAll(imgResetButton, !Client.Hero.GetTalentFunc!.Unlocked || !hero.IsUnlocked);
        UpdateLockInfo();
    }

    public void RefreshData()
    {
        foreach (var cell in Cells)
            cell.RefreshData();
        UpdateLockInfo();
    }

    public int UseLockNum() => Cells.Count(cell => cell.IsLock);
    /// <summary>
    /// Despite the name, these are the positions in Index and not talent IDs.
    /// </summary>
    public int[] LockTalentIDs() => [.. Cells.Where(cell => cell.IsLock).Select(cell => cell.Info.Index)];
    public int[] UnlockTalentsIDs() => [.. UnlockTalents().Select(talent => talent.Index)];
    public List<TalentInfo> UnlockTalents() => [.. Cells.Where(cell => !cell.IsLock).Select(cell => cell.Info)];

    public void UpdateLockInfo()
    {
        var held = Client.Me.TalentLock.Amount;
        // All locks open, not just the surplus: with 1 held and 2 in use, both go and the count
        // falls to 0.
        if (held < UseLockNum())
        {
            TextTip.Show("天赋锁不足，已打开被锁天赋！");
            foreach (var cell in Cells)
                cell.IsLock = false;
        }
        labTalentLock.Value = $"{held}";
        UpdataUseLock();
    }

    public void UpdataUseLock()
    {
        var used = UseLockNum();
        labUseLock.Place.Parent!.Object.Active = used > 0;
        labUseLock.Value = $"{used}";
        labHeroShip.Value = $"{Client.Me.CommonSoulStuff.Amount:#,0}";
    }

    public void ResetTalent()
    {
        var talents = UnlockTalents();
        // Locked slots cost nothing: with 3 slots and 1 lock, the price is twice the amount for
        // one slot.
        var cost = (HeroInfo.TalentSlots - UseLockNum()) * Client.Talent.ResetCostPowderAmount;
        if (!FuncLock.Pass(Client.Hero.GetTalentFunc, isSilent: true))
            return;
        if (!info.IsUnlocked)
            TextTip.Show("未获得该英雄，不可进行洗炼");
        else if (talents.Count == 0)
            TextTip.Show("天赋已加锁无法洗炼");
        else if (Client.Me.CommonSoulStuff.Amount < cost)
            OfferPowder();
        else
            ResetTalentNoticeDialog.Show(talents, cost, SendReset);
    }

    void SendReset()
    {
        UI.Dialog.CloseUI();
        info.ResetTalent(LockTalentIDs(), success =>
        {
            if (!this)
                return;
            if (success)
                AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Item);
            // Runs after a failure too, and shows whatever talents the hero has now.
            SetData(info);
            CallLater(() =>
            {
                CharacterBoard.instance!.DataUpdate();
                RefreshData();
            }, RefreshDelay);
        });
    }

    /// <summary>Tells the player that powder is short and offers to make more.</summary>
    public static void OfferPowder() => NoticeTip.Ask("当前魂晶不足，是否前往化魂？", SoulStonePowderDialog.Show);

    /// <summary>
    /// OfferPowder opens the same dialog without this ownership test, since the upgrade and the
    /// reset have made it before they call it.
    /// </summary>
    public void ShowSoulStonePowderDialog() => ForOwnHero(SoulStonePowderDialog.Show);
    public void ShowBuyTalentLock() => ForOwnHero(BuyTalentLockDialog.Show);

    void ForOwnHero(Action open)
    {
        if (info.IsUnlocked)
            open();
        else
            TextTip.Show("未获得该英雄,不可进行该操作");
    }

    public void ShowTip() => BtnShowRule();
    public void BtnShowRule() => CommonRuleDialog.Show(Client.Hero.GetTalentFunc!);
}
