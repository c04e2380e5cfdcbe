/*
 * Wraps one JSON entry and turns it into a coloured line of text. The properties read the JSON on
 * each access, and GetDescription picks a sentence by type and result, filling it through the
 * small helpers below it.
 */
namespace GameClient;

/// <summary>An entry of the player's mine log. Entries sort newest first.</summary>
public class MineLog(JObject json) : IDayLog, IComparable<MineLog>
{
    public MineOperationType Type => (MineOperationType)json["Type"].AsInt();
    public bool Win => json["Win"].OptBool(false);
    public long Time => json["Time"].OptLong(0);

    /// <summary>Only the first of the items that changed hands is shown.</summary>
    ItemAmount? Loot => json["Count"].GetArray() is { Count: > 0 } items ? new(items[0].AsArray()) : null;

    /// <summary>
    /// The operands are swapped to get descending order: for times 200 and 100, 100.CompareTo(200)
    /// is negative, so 200 comes first.
    /// </summary>
    public int CompareTo(MineLog? other) => other == null ? -1 : other.Time.CompareTo(Time);

    /// <summary>
    /// The color is the hex text placed after "#" in the tag. Get ignores the result, and a type
    /// without a sentence gives an empty string.
    /// </summary>
    public string GetDescription(string color) => (Type, Win) switch
    {
        (MineOperationType.Get, _) => $"成功占领{Level(color)}级资源位",
        (MineOperationType.Occupy, true) => $"成功占领{Player(color)}的{Level(color)}级资源位",
        (MineOperationType.Occupy, false) => $"占领{Player(color)}的{Level(color)}级资源位失败",
        (MineOperationType.Attack, true) => $"成功抢夺{Player(color)}的{Level(color)}级资源位，获得{Count(color)}个{Item(color)}",
        (MineOperationType.Attack, false) => $"抢夺{Player(color)}的{Level(color)}级资源位失败",
        (MineOperationType.Defend, true) => $"成功防御{Player(color)}的进攻",
        (MineOperationType.Defend, false) => $"防御{Player(color)}的进攻失败，失去{Count(color)}个{Item(color)}",
        _ => "",
    };

    string Player(string color) => AddColor(PlayerText.Line(json["Nickname"].GetString() ?? ""), color);
    string Level(string color) => AddColor(CommonUtil.GetChineseNum(json["Level"].OptInt(0)), color);
    /// <summary>
    /// Without loot the interpolation gives an empty string, so AddColor adds no tag.
    /// </summary>
    string Count(string color) => AddColor($"{Loot?.Amount}", color);
    string Item(string color) => AddColor(Loot?.Data.Name, color);

    static string AddColor(string? value, string color) => string.IsNullOrEmpty(value) ? "" : $"<color=#{color}>{value}</color>";
}
