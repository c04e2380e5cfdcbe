using System.Globalization;

namespace GameClient;

/// <summary>
/// Something that the player can own or receive. There is one object for each item; what the player holds of it is its stack in
/// the bag. Kinds that do more have a class of their own, named after their <see cref="ItemType"/>.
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

    /// <summary>How many fill a room of the bag.</summary>
    public readonly int MaxAmount;

    /// <summary>A number that each kind reads in its own way.</summary>
    public readonly int ItemParam;

    /// <summary>The buff of a potion.</summary>
    public readonly int skillID, skillLevel;

    public readonly int Grade;
    public readonly bool InBag;

    /// <summary>It stands in the handbook, under <see cref="KindInBook"/>.</summary>
    public readonly bool InBook;
    public readonly EquipmentType KindInBook;
    public int UnlockLevel;
    public readonly int SellingPrice;

    /// <summary>Friends can get it, for <see cref="GiveCost"/>.</summary>
    public readonly bool CanGive;
    public readonly ItemAmount? GiveCost;

    /// <summary>Where the player can win it.</summary>
    public readonly ItemGetWayInfo GetWayInfo;
    public readonly TimeType TimeType;
    public readonly long Time;

    BuffInfo? itemBuff;

    /// <summary>The player holds another amount of it.</summary>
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

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>The player's stack of it, or none.</summary>
    public BagItemInfo? MyInfo => Client.Bag[ID];

    /// <summary>The equipment that an item of that kind stands for.</summary>
    public int EquipID => ID / 10;

    public BuffInfo? ItemBuff => skillID == 0 ? null : itemBuff ??= new(skillID) { Level = skillLevel };

    /// <summary>How many the player holds.</summary>
    public virtual int NowAmount => MyInfo?.Amount ?? 0;

    /// <summary>Adds to what the player holds, or takes away. False when nothing changed.</summary>
    public virtual bool ChangeAmount(int delta) => Client.Bag.AcquireItemInfo(ID)!.ChangeAmount(delta);

    /// <param name="arr">The server's entry that the amount comes from: it may hold end times.</param>
    public virtual void SetAmount(int amount, JArray? arr)
    {
        if (amount >= 1 || MyInfo != null)
            Client.Bag.AcquireItemInfo(ID)!.SetAmount(amount, arr);
    }

    public virtual string GetDescription() => Description;

    /// <summary>Takes over an entry of an answer: the item, its new amount, and more for some kinds.</summary>
    /// <param name="items">What the player will be shown as received; a kind may add to it.</param>
    public virtual void Sync(JArray arr, List<RewardItemInfo> items) => SetAmount(arr[1].AsInt(), arr);

    /// <summary>The player is shown it as received.</summary>
    public virtual void OnUIGet(RewardItemInfo info) { }

    /// <summary>Uses some of it. What can't be used answers false.</summary>
    public virtual void OnUse(int amount, object[] args, Action<bool>? onDone) => onDone?.Invoke(false);

    public void OnNowAmountChange() => OnAmountChange?.Invoke();

    /// <summary>What soul stones of a rank are worth.</summary>
    public int GetRatioByRank(int rank) => Client.System.GetMiscValue<int>("Talent.Convert_" + rank);
}
