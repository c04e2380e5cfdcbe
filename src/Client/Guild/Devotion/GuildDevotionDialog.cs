/*
 * Lets the player put groups of items into slots and devote them together. The slots call AddItem
 * and RemoveItem, which update the two dictionaries and run SetData; that works out the devotions
 * left, the totals and the items still on offer, and redraws. BtnDevotion sends the groups through
 * GuildInfo.Devote, and OnDevoted empties the slots for the next round.
 */
namespace GameUI;

/// <summary>Devotes up to three groups of items at once. Each group counts as one of the day's devotions.</summary>
public sealed class GuildDevotionDialog : DialogUI<GuildDevotionDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GuildDevotion, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Guild/GuildDevotionDialog"]);

    public Text txtExp;
    public Text txtDevotion;
    public Text txtDevotionCount;
    public List<GuildDevotionItem> DevotionItemList = [];

    /// <summary>Flashes after a devotion.</summary>
    public SceneObject goEffect;

    /// <summary>The groups in the slots, by slot.</summary>
    readonly Dictionary<int, ItemAmount> ItemAmountDic = [];

    /// <summary>What the player held when the dialog opened.</summary>
    readonly List<ItemAmount> AllItemList = [];

    /// <summary>The number of groups taken from <see cref="AllItemList"/>, by item: those in the slots and those devoted.</summary>
    readonly Dictionary<int, int> HasSelectedDic = [];
    /// <summary>
    /// The sums for the groups now in the slots; OnDevoted shows them as what was gained.
    /// </summary>
    int expNum;
    int devotionNum;

    /// <summary>The items of which a whole group is still free.</summary>
    public List<ItemAmount> ShowList { get; } = [];

    /// <summary>Devotions left today.</summary>
    public int submitNum { get; private set; }

    static GuildInfo Guild => Client.Me.Guild!;

    public static void Show() => UI.Dialog.ShowUI<GuildDevotionDialog>(ThisInfo);

    protected override void OnCreated()
    {
        base.OnCreated();
        // Taken once, when the dialog is created; SetData does not read the held amounts again.
        AllItemList.AddRange(Client.Guild.DevotionItemDic.Values.Select(row => new ItemAmount(row.Data, row.Data.NowAmount)));
    }

    public override void SetData()
    {
        var limit = Guild.LevelData.DevoteCount;
        // With a limit of 3 and one devotion made, 2 are left, and slots 0 and 1 stay usable. The
        // floor of 0 covers a limit below the times already used.
        submitNum = Math.Max(0, limit - Guild.TodayDevoteTimes);
        ComputeExpAndDevotion();
        ChangeItemToShow();
        txtDevotionCount.Value = $"提交次数: {submitNum}/{limit}";
        txtExp.Value = $"建设值: {Colored.DarkGreen($"{expNum:#,0}")}";
        txtDevotion.Value = $"帮贡奖励: {Colored.DarkGreen(devotionNum)}";
        SetItemInteractive();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData();
    }

    public void ComputeExpAndDevotion()
    {
        var rows = ItemAmountDic.Values.Select(group => Client.Guild.GetDevotionItem(group.Data.ID)!).ToList();
        expNum = rows.Sum(row => row.GuildExp);
        devotionNum = rows.Sum(row => row.GuildDevotion);
    }

    public void ChangeItemToShow()
    {
        var group = Client.Guild.DevotionGroupCount;
        ShowList.Clear();
        foreach (var held in AllItemList)
        {
            // With groups of 10, 35 held and 2 groups taken, 15 are left and the item stays
            // listed; after a third group 5 are left and it drops out.
            var left = held.Amount - HasSelectedDic.GetValueOrDefault(held.Data.ID) * group;
            if (left >= group)
                ShowList.Add(new(held.Data, left));
        }
    }

    public void SetItemInteractive()
    {
        foreach (var slot in DevotionItemList)
            PlaxoGrey.SetGreyMaterailAll(slot.imgSlot, slot.index >= submitNum);
    }

    public void AddItem(int index, ItemData data)
    {
        ItemAmountDic[index] = new(data, Client.Guild.DevotionGroupCount);
        HasSelectedDic[data.ID] = HasSelectedDic.GetValueOrDefault(data.ID) + 1;
        SetData();
    }

    public void RemoveItem(int index, ItemData data)
    {
        ItemAmountDic.Remove(index);
        if (HasSelectedDic.ContainsKey(data.ID))
            HasSelectedDic[data.ID]--;
        else
            Log.Error($"{data.ID}不存在");
        SetData();
    }

    public void BtnDevotion()
    {
        if (ItemAmountDic.Count == 0)
            TextTip.Show("请先选择要捐献的物品");
        else if (Guild.TodayDevoteTimes >= Guild.LevelData.DevoteCount)
            TextTip.Show("捐献帮贡次数不足");
        else
            Guild.Devote([.. ItemAmountDic.Values], OnDevoted);
    }

    void OnDevoted(bool success)
    {
        // The dialog may be gone by the time the reply comes, and its objects must not be touched
        // then.
        if (!success || !this)
            return;
        // Must come before SetData, which works the sums out anew and gets 0 from the emptied
        // slots.
        TextTip.Show($"建设值 +{expNum}，帮贡 +{devotionNum}");
        goEffect.Active = true;
        // Only the slots are emptied. HasSelectedDic keeps the devoted groups, because AllItemList
        // still holds the old amounts.
        ItemAmountDic.Clear();
        foreach (var slot in DevotionItemList)
            slot.ResetData();
        SetData();
    }
}
