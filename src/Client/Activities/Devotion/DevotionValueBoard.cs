/*
 * Draws the devotion values that the module holds, then requests the total and draws again when it
 * arrives. SetData copies the values into fields, RefreshInfo fills the texts, picture and bar
 * from them, and SetRewardItemList makes or updates the boxes. Show opens the menu only once its
 * request has answered, while a page inside the board fills itself when enabled. Offering items
 * leads back to SetData.
 */
namespace GameUI;

/// <summary>Shows the player's devotion and the total, which climbs a bar with a reward box at each threshold.</summary>
public sealed class DevotionValueBoard : ActivityPage<DevotionValueBoard>
{
    const string BoxPath = "UI/Dialog/Activity/DevotionRewardItem";

    public static BaseUIInfo ThisInfo = Register(UIType.Menu_DevotionValue, "UI/Dialog/Activity/DevotionValueBoard");

    public Text txtMyItemAmount;
    public Text txtDevotionValue;
    public Slider sliProgress;

    /// <summary>The boxes are spread over its height.</summary>
    public RectPlace traBoxes;
    public RawImage rawBackImg;
    public int itemID = 31305;

    /// <summary>The boxes that have been made, by their thresholds.</summary>
    readonly Dictionary<int, DevotionValueItem> boxes = [];
    int myDevotion;
    int showDevotion;
    OrderedDictionary<int, List<ItemAmount>> devotionRewards = [];
    List<int> devotionValueList = [];

    static ModDevotionValue Devotion => Client.DevotionValue;

    /// <summary>
    /// Asked from the bag at each use and not held, so the amount is looked up again after an
    /// offering.
    /// </summary>
    BagItemInfo item => Client.Bag.AcquireItemInfo(itemID)!;

    public static void Show() =>
        Devotion.GetShowDevotionValue((_, _) => UI.Dialog.ShowUI<DevotionValueBoard>(ThisInfo));

    /// <summary>The activity board does not fill its pages.</summary>
    protected override void OnEnabled()
    {
        if (IsInBoard)
            SetData();
    }

    /// <summary>Shows the known values until the new ones arrive.</summary>
    public override void SetData()
    {
        SetData(Devotion.ShowDevotionValue);
        Devotion.GetShowDevotionValue((_, total) =>
        {
            // The answer may come when the page is gone. The overload called here sends no
            // request, so the two do not call each other forever.
            if (this)
                SetData(total);
        });
    }

    public void SetData(int value)
    {
        showDevotion = value;
        myDevotion = Devotion.PlayerDevotionValue;
        devotionRewards = Devotion.DevotionRewards;
        // The keys keep the dictionary's order. Progress and the placing of the boxes rely on
        // their rising.
        devotionValueList = [.. devotionRewards.Keys];
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        var activity = Devotion.DevotionActivity;
        activity?.Read();
        txtDevotionValue.Value = $"我的热爱：{Colored.DarkGreen(myDevotion)}  总热爱：{Colored.DarkGreen(showDevotion)}";
        txtMyItemAmount.Value = $"x{item.Amount:#,0}";
        // No list reuses this image, so the picture is wanted whenever it arrives.
        if (activity != null)
            rawBackImg.Download(activity.DetailPic, () => true);
        // Progress reads the first threshold, so an empty list has to stop here.
        if (devotionValueList.Count == 0)
        {
            Log.Error("[Devotion] Null Devotion Rewards");
            return;
        }
        sliProgress.Value = Progress(devotionValueList, showDevotion);
        SetRewardItemList();
    }

    /// <summary>Each threshold takes an equal part of the bar, which stays empty until the first one is passed.</summary>
    public static float Progress(List<int> thresholds, int total)
    {
        // With thresholds 100, 300 and 600, a total of 200 has passed one and is halfway to the
        // next: (0 + 1 + 0.5) / 3 = 0.5. A total of 300 gives 2/3.
        if (total <= thresholds[0])
            return 0;
        // The total is above the first threshold here, so an index is found.
        var passed = thresholds.FindLastIndex(threshold => total >= threshold);
        // Past the last threshold there is no next one to measure the share against.
        if (passed == thresholds.Count - 1)
            return 1;
        var share = (float)(total - thresholds[passed]) / (thresholds[passed + 1] - thresholds[passed]);
        return (passed + 1 + share) / thresholds.Count;
    }

    /// <summary>Letters go only to players who have offered something.</summary>
    public void SetRewardItemList()
    {
        var last = devotionValueList.Count - 1;
        for (var i = 0; i <= last; i++)
        {
            var value = devotionValueList[i];
            // Three boxes stand at 0, 0.5 and 1 of the height. A single box stands at 1, which
            // also avoids dividing by zero. The call makes the box if needed, so the next line can
            // rely on it.
            SetRewardItem(value, last == 0 ? 1 : (float)i / last, i);
            boxes[value].ShowReached(myDevotion > 0 && showDevotion >= value);
        }
    }

    public void SetRewardItem(int value, float place, int pos)
    {
        // A box is made once for its threshold and kept; later draws change only whether it shows
        // as reached.
        if (boxes.ContainsKey(value))
            return;
        var box = UI.LoadInstance(traBoxes, BoxPath);
        boxes[value] = box.Get<DevotionValueItem>()!;
        boxes[value].SetItemData(devotionRewards[value].ConvertAll(reward => new RewardItemInfo(reward)), pos, value);
        box.Name = $"{value}";
        box.Rect!.AnchoredPosition = new(0, place * traBoxes.Height);
    }

    public void BtnDevotion()
    {
        // With nothing to offer, a tip and the item's info appear instead of the dialog.
        if (item.Amount > 0)
        {
            UseDevotionDialog.Show(item.Data, item.Amount, count => Devotion.UseDevotionValueTool(count, OnUsed));
            return;
        }
        TextTip.Show($"{item.Data.Name}数量不足!");
        ItemInfoTipDialog.Show(item.Data);
    }

    void OnUsed(bool success, int gain)
    {
        if (!success)
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
        // The dialog is closed even when the page is gone; only the redraw needs the page.
        UI.Dialog.CloseDialog(UIType.Dialog_UseDevotion);
        if (this)
            SetData();
    }

    public void ShowRankBoard() => Devotion.GetDevotionValueBoard((success, rows) =>
    {
        if (success)
            CommonRankingDialog.Show($"{Devotion.GetFunc()?.DisplayName}排行榜", rows, ListItemName.CommonAcrossRankingItem);
    });

    public void BtnShowRule() => CommonRuleDialog.Show(Devotion.GetFunc()!);
}
