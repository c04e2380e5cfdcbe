namespace GameUI;

/// <summary>Shows the sockets of a piece and the gems that the player can set into them.</summary>
public sealed class GemStonePage : EquipPiecePage
{
    public CommonEquipIcon equipIcon;

    /// <summary>One widget and one text for each socket.</summary>
    public StoneItem[] stones = [];
    public Text[] txtDescs = [];
    public LoopListContent stoneContent;
    public SceneObject goNoStones;

    public static GemStonePage? Instance { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
    }

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        RefreshList();
    }

    protected override void ShowFirst(List<EquipInfo> pieces) => SetData(pieces.FirstOrDefault());

    /// <summary>Whether a gem can be upgraded depends on the player's gems, gold and stamina. The heroes win gems behind the page, too.</summary>
    protected override void RefreshCosts() => RefreshData();

    public override void SetData(EquipInfo? info)
    {
        this.info = info;
        equipIcon.Object.Active = info != null;
        equipIcon.SetItemIconData(info);
        for (var i = 0; i < stones.Length; i++)
        {
            if (info == null)
                stones[i].ResetData();
            else
                stones[i].SetData(new(i, info));
            txtDescs[i].Value = stones[i].StoneInfo?.StoneDesc ?? "";
        }
        loopList.RefreshItemData();
    }

    /// <summary>Shows the piece and the gems again after a change to either.</summary>
    public void RefreshData()
    {
        SetData(info);
        RefreshList();
    }

    public void RefreshList()
    {
        var gems = Client.Item.GetItems(ItemType.EquipGemItem).FindAll(gem => gem.NowAmount > 0);
        goNoStones.Active = gems.Count == 0;
        stoneContent.Refill(gems);
    }

    /// <summary>Offers to set a gem into the first open socket.</summary>
    public void BtnInlay(ItemData? itemData)
    {
        if (info == null)
            TextTip.Show("请先选择装备！");
        else if (itemData is not { ItemType: ItemType.EquipGemItem })
            Log.Error("ItemData is error");
        else if (Array.Find(stones, stone => stone.StoneInfo?.State == StoneState.Open) is var open && open)
            open.FastInlay(itemData);
        else
            TextTip.Show("没有合适的孔位镶嵌宝石");
    }

    public void BtnCompound() => GemStoneComposeDialog.Show();
}
