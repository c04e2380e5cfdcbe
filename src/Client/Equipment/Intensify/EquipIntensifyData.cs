namespace GameClient;

/// <summary>The cost, the risk and the bonus of reaching an intensify level.</summary>
public class EquipIntensifyData(SqliteDataReader reader)
{
    public readonly int Level = reader.GetValue<int>("Level");

    /// <summary>A failed attempt costs the piece the difference between <see cref="Level"/> and this.</summary>
    public readonly int FailLevel = reader.GetValue<int>("FailLevel");

    /// <summary>In per cent.</summary>
    public readonly int SucProbability = reader.GetValue<int>("SucProbability");
    public readonly int MatAmount = reader.GetValue<int>("MatAmount");

    /// <summary>The whole bonus at this level, in per cent of the base attributes.</summary>
    public readonly float AttrAdd = reader.GetValue<float>("AttrAdd");
    public readonly int CoinCost = reader.GetValue<int>("CoinCost");
    public readonly int StaminCost = reader.GetValue<int>("EnergyCost");

    public string FailLevelDesc => Level > FailLevel
        ? $"<color=red>当前等级失败后强化等级减{Level - FailLevel}</color>"
        : "<color=red>当前等级失败后强化等级不会降低</color>";
}
