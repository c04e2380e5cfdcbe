/*
 * Shows one altar and keeps the panel current. SetData copies the altar's prices, texts and prizes
 * into the panel and, once the hundred-draw is open, changes what the two buttons send. OnFrame
 * launches a prize at random intervals, collects those that have drifted past the edge, and
 * rewrites the free-draw texts when their state changes. Prize icons move between barrageList,
 * which holds the drifting ones, and cacheList, which holds hidden ones for reuse, so a new icon
 * is loaded only when the cache is empty.
 */
namespace GameUI;

/// <summary>The panel of one altar: its prices, its free draws, and its prizes drifting by.</summary>
public sealed class AltarItem : Component
{
    const int DrawsPerGuarantee = 10;
    /// <summary>
    /// From 500 to -550 at an icon's default speed of -150 a second, a prize drifts for 1050 / 150
    /// = 7 seconds.
    /// </summary>
    const float BarrageStart = 500;
    const float BarrageEnd = -550;

    /// <summary>The heights of the lanes in which prizes drift.</summary>
    static readonly float[] pos = [15, 0, -15, -30];

    public Text txtTitle;
    public Text txtPriceOne;
    public Text txtPriceTen;
    public Text txtCallTenTip;
    public Text txtNextTime;

    /// <summary>The parent is the tag's background.</summary>
    public Text txtDiscountTag10;
    public Text txtDiscountCost10;

    /// <summary>The parent is its plate.</summary>
    public Text? txtCall1Count;
    public Text txtButton1;
    public Text txtButton10;
    public AltarButton AltarButton1;
    public AltarButton AltarButton10;
    public CommonRedPoint? redPoint;
    public Image sprCoinIcon1;
    public Image sprCoinIcon10;

    /// <summary>The amount held of a currency that the top bar does not show.</summary>
    public Text? txtHeld;

    /// <summary>The area in which prizes drift.</summary>
    public Place trsMask;

    readonly List<AltarBarrageItem> barrageList = [];
    readonly Queue<AltarBarrageItem> cacheList = [];
    List<ItemData> rewardList = [];
    float spawnTime = 1;
    float tempTime;

    /// <summary>What the free-draw texts were last written for. They are rewritten only when it changes.</summary>
    (bool HasChance, int Left, int Seconds) shownFreeState;

    public AltarInfo? info { get; private set; }

    public void SetData(AltarInfo? info)
    {
        // Without an altar the panel stays as it is. Its info may then still be null, which
        // OnFrame and BtnShowReward check for.
        if (info == null)
            return;
        this.info = info;
        var data = info.Data;
        rewardList = [.. info.GetDisplayItemList().SelectMany(group => group)];
        txtTitle.Value = data.Name;
        sprCoinIcon1.Sprite = sprCoinIcon10.Sprite = AtlasManager.GetSprite(data.Currency.Icon.Content);
        if (txtHeld)
            txtHeld.Value = $"{data.Currency.Name} {data.Currency.NowAmount:#,0}";
        if (txtCall1Count)
        {
            txtCall1Count.Place.Parent!.Object.Active = !info.IsOpenCall100;
            // With 3 single draws counted, the text names 10 - 3 = 7 draws.
            txtCall1Count.Value = $"单次历练{DrawsPerGuarantee - info.TotalCallCount_1}次后{data.Call_10_Tip}";
        }
        if (redPoint)
            redPoint.SetData(info.NotifyMark);
        ShowDiscount(data.Call_10);
        var isLocked = info.GetFunc() is { Unlocked: false };
        PlaxoGrey.SetGrey(AltarButton1, isLocked);
        PlaxoGrey.SetGrey(AltarButton10, isLocked);

        if (info.IsOpenCall100)
        {
            ShowHundredDraw(data);
            return;
        }
        txtPriceTen.Value = CommonUtil.AmountText(data.Call_10.CallCost);
        txtCallTenTip.Value = $"（{data.Call_10_Tip}）";
        ShowSingleDraw(info);
    }

    /// <summary>
    /// Discount is in tenths: with 8, a cost of 1000 shows as 800. At 0 the tag with its background
    /// and the reduced price are hidden.
    /// </summary>
    void ShowDiscount(AltarCall call)
    {
        txtDiscountTag10.Place.Parent!.Object.Active = txtDiscountCost10.Object.Active = call.Discount > 0;
        txtDiscountTag10.Value = CommonUtil.GetChineseNum(call.Discount) + "折";
        txtDiscountCost10.Value = $"{call.GetDiscountCost():#,0}";
    }

    void ShowHundredDraw(AltarData data)
    {
        AltarButton1.type = AltarCallType.Call10;
        AltarButton10.type = AltarCallType.Call100;
        txtPriceOne.Value = CommonUtil.AmountText(data.Call_10.CallCost);
        txtPriceTen.Value = CommonUtil.AmountText(data.Call_100.CallCost);
        txtButton1.Value = "历练十次";
        txtButton10.Value = "历练百次";
        txtNextTime.Value = $"（{data.Call_10_Tip}）";
        txtCallTenTip.Value = $"（{data.Call_100_Tip}）";
    }

    void ShowSingleDraw(AltarInfo altar)
    {
        // OnFrame compares later frames with this state. The remaining seconds are part of it, so
        // a running countdown rewrites the texts each time the second changes.
        shownFreeState = FreeStateOf(altar);
        txtPriceOne.Value = altar.CanFreeCall ? "免费" : CommonUtil.AmountText(altar.Data.Call_1.CallCost);
        txtNextTime.Value = FreeDrawText(altar);
    }

    static (bool, int, int) FreeStateOf(AltarInfo altar) => (altar.HasFreeChance, altar.RemainFreeTimes, altar.FreeCDTime);

    static string FreeDrawText(AltarInfo altar)
    {
        if (altar.GetFunc() is { Unlocked: false } func)
            return func.TargetVIP > 0 ? $"（VIP{func.TargetVIP}或{func.TargetPlayerLevel}级开启）" : $"（{func.Description}）";
        if (!altar.HasFreeChance)
            return "";
        if (altar.CanFreeCall)
            return altar.Data.FreeLimit < 1 ? "" : $"（今日免费次数：{altar.RemainFreeTimes}/{altar.Data.FreeLimit}）";
        // Here the altar is unlocked but gives no free draw now: without a waiting time, today's
        // free draws are used up; otherwise the countdown is shown.
        return altar.FreeCDTime < 1 ? "（今日免费次数已用完）" : $"（{CommonUtil.GetDayOrTime(altar.FreeCDTime)}后免费）";
    }

    protected override void OnFrame()
    {
        if (info == null || !Client.IsInited)
            return;
        tempTime += Time.Delta;
        if (tempTime >= spawnTime)
        {
            // Subtracting instead of setting to zero keeps the surplus: 1.3 seconds against an
            // interval of 1 leave .3 towards the next prize.
            tempTime -= spawnTime;
            spawnTime = RandomStream.Looks.Range(1f, 2f);
            GenerateBarrage();
            ResetData();
        }
        // Left out in the hundred-draw layout, where this button sends ten-draws and txtNextTime
        // holds a tip that ShowSingleDraw would overwrite.
        if (AltarButton1.type == AltarCallType.Call1 && FreeStateOf(info) != shownFreeState)
            ShowSingleDraw(info);
    }

    public void GenerateBarrage()
    {
        if (rewardList.Count == 0)
            return;
        if (!cacheList.TryDequeue(out var icon))
            icon = UI.LoadInstance(trsMask, "UI/Dialog/Altar/AltarBarrageItem").Get<AltarBarrageItem>()!;
        icon.Object.Active = true;
        // A reused icon still stands where it left the panel, so it goes back to the start, in a
        // random lane.
        icon.Place.LocalPosition = new(BarrageStart, pos[RandomStream.Looks.Range(0, pos.Length)], 0);
        icon.SetData(rewardList[RandomStream.Looks.Range(0, rewardList.Count)]);
        barrageList.Add(icon);
    }

    /// <summary>Keeps the icons that have drifted out of sight for later.</summary>
    public void ResetData()
    {
        // Runs backwards, so that RemoveAt does not shift entries that are still to be visited.
        for (var i = barrageList.Count - 1; i >= 0; i--)
        {
            var icon = barrageList[i];
            if (icon.Place.LocalPosition.X >= BarrageEnd)
                continue;
            icon.Object.Active = false;
            cacheList.Enqueue(icon);
            barrageList.RemoveAt(i);
        }
    }

    protected override void OnDestroyed()
    {
        // The altar's state can outlive this panel; clearing the callback keeps a later paid draw
        // from calling into a destroyed one.
        if (info != null)
            info.BackShow = null;
    }

    public void BtnShowReward()
    {
        if (info != null)
            AltarRewardListDialog.Show(info);
    }
}
