namespace GameClient;

/// <summary>
/// The definition of an item; the player's amount is its stack in the bag. Kinds with extra behaviour have a subclass named after
/// their <see cref="ItemType"/>.
/// </summary>
public class ItemData
{
    public readonly int ID;
    public readonly string Name;
    public readonly ItemIcon Icon;
    public readonly string Description;
    public readonly string Story;
    public readonly ItemClass ItemClass;
    public readonly ItemType ItemType;

    /// <summary>The stack size of one bag slot.</summary>
    public readonly int MaxAmount;

    /// <summary>A parameter whose meaning depends on the item's kind.</summary>
    public readonly int ItemParam;

    /// <summary>The buff of a potion.</summary>
    public readonly int skillID, skillLevel;

    public readonly int Grade;
    public readonly bool InBag;

    /// <summary>Whether the item is listed in the handbook, under <see cref="KindInBook"/>.</summary>
    public readonly bool InBook;
    public readonly EquipmentType KindInBook;
    public int UnlockLevel;
    public readonly int SellingPrice;

    /// <summary>Whether the item can be given to friends, for <see cref="GiveCost"/>.</summary>
    public readonly bool CanGive;
    public readonly ItemAmount? GiveCost;

    public readonly ItemGetWayInfo GetWayInfo;
    public readonly TimeType TimeType;
    public readonly long Time;

    BuffInfo? itemBuff;

    /// <summary>Raised when the player's amount changes.</summary>
    public event Action? OnAmountChange;

    public ItemData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Name = reader.GetValue<string>("Name");
        Description = reader.GetValue<string>("Description");
        Story = reader.GetValue<string>("Story");
        ItemClass = (ItemClass)reader.GetValue<int>("ItemClass");
        ItemType = (ItemType)reader.GetValue<int>("ItemType");
        MaxAmount = reader.GetValue<int>("MaxAmount");

        var param = reader.GetNullableString("ItemParam");
        if (ItemType != ItemType.AgentiaItem)
            ItemParam = Number(param ?? "0");
        else if (!string.IsNullOrEmpty(param))
        {
            var buff = param.Split('|');
            (skillID, skillLevel) = (Number(buff[0]), Number(buff[1]));
        }

        Grade = reader.GetValue<int>("Grade");
        InBag = reader.GetValue<bool>("InBag");
        InBook = reader.GetValue<bool>("InBook");
        KindInBook = (EquipmentType)reader.GetValue<int>("KindInBook");
        SellingPrice = reader.GetValue<int>("SellingPrice");
        CanGive = reader.GetValue<bool>("CanGive");
        if (reader.GetNullable<int>("GiveCostID") is { } cost)
            GiveCost = new(cost, reader.GetValue<int>("GiveCostAmount"));

        var isClip = ItemType == ItemType.SoulStone;
        var frame = isClip ? Client.Item.Grades[Grade + 1].ClipFrame : Client.Item.Grades[Grade].NormalFrame;
        Icon = new(Client.Icon[reader.GetNullable<int>("Icon")], frame, isClip);

        TimeType = (TimeType)reader.GetValue<int>("TimeType");
        if (TimeType != TimeType.Always)
            Time = reader.GetValue<int>("Time");
        GetWayInfo = new(this);
    }

    static int Number(string text) => int.Parse(text);

    /// <summary>The player's stack of it, or null.</summary>
    public BagItemInfo? MyInfo => Client.Bag[ID];

    /// <summary>The equipment that an item of that kind stands for.</summary>
    public int EquipID => ID / 10;

    public BuffInfo? ItemBuff => skillID == 0 ? null : itemBuff ??= new(skillID) { Level = skillLevel };

    public virtual int NowAmount => MyInfo?.Amount ?? 0;

    /// <summary>Changes the player's amount. Returns false if nothing changed.</summary>
    public virtual bool ChangeAmount(int delta) => Client.Bag.AcquireItemInfo(ID)!.ChangeAmount(delta);

    /// <param name="arr">The server's entry that the amount comes from: it may hold end times.</param>
    public virtual void SetAmount(int amount, JArray? arr)
    {
        if (amount >= 1 || MyInfo != null)
            Client.Bag.AcquireItemInfo(ID)!.SetAmount(amount, arr);
    }

    public virtual string GetDescription() => Description;

    /// <summary>Applies a reply entry: the item, its new amount and extra data for some kinds.</summary>
    /// <param name="items">The rewards to show to the player; a kind may add to it.</param>
    public virtual void Sync(JArray arr, List<RewardItemInfo> items) => SetAmount(arr[1].AsInt(), arr);

    /// <summary>Called when the item is shown as a reward.</summary>
    public virtual void OnUIGet(RewardItemInfo info) { }

    /// <summary>Uses some of the item. Items that cannot be used report false.</summary>
    public virtual void OnUse(int amount, object[] args, Action<bool>? onDone) => onDone?.Invoke(false);

    public void OnNowAmountChange() => OnAmountChange?.Invoke();

    /// <summary>Returns the conversion rate for soul stones of a rank.</summary>
    public int GetRatioByRank(int rank) => Client.System.GetMiscValue<int>("Talent.Convert_" + rank);
}
