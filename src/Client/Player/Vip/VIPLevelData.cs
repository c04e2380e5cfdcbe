namespace GameClient;

/// <summary>What a VIP level allows. Limits are those of a day where nothing else is said.</summary>
public class VIPLevelData(SqliteDataReader reader)
{
    /// <summary>The gems in total that complete this level.</summary>
    public readonly int PaidGem = reader.GetValue<int>("PaidGem");

    public readonly int SkillPointMax = reader.GetValue<int>("SkillPointMax");

    /// <summary>A factor on the time that a skill point takes.</summary>
    public readonly float SpRestoreRate = reader.GetValue<float>("SpRestoreRate");

    public readonly int LimitAlchemy;
    public readonly int LimitBuyStamina = reader.GetValue<int>("LimitBuyStamina");

    /// <summary>A factor on what the player's level allows.</summary>
    public readonly float MaxStamina = reader.GetValue<float>("MaxStamina");

    public readonly int LimitBuyAdventureValue = reader.GetValue<int>("LimitBuyAdventureValue");
    public readonly float MaxAdventureValue = reader.GetValue<float>("MaxAdventureValue");

    /// <summary>A factor on the time that a point takes.</summary>
    public readonly float AdvRestoreRate = reader.GetValue<float>("AdvRestoreRate");

    public readonly int MoneyTreeCount_Free = reader.GetValue<int>("MoneyTreeCount_Free");
    public readonly int MoneyTreeCount_Pay = reader.GetValue<int>("MoneyTreeCount_Pay");
    public readonly int LimitResetConquest = reader.GetValue<int>("LimitResetConquest");
    public readonly int FreeMeleeRevive = reader.GetValue<int>("FreeMeleeRevive");

    /// <summary>More entries into each chapter of trials.</summary>
    public readonly int TrialEnter = reader.GetValue<int>("Trial_Enter");

    public readonly int Guild_PrayLimit = reader.GetValue<int>("GuildPrayLimit");

    /// <summary>For the player, a line for each privilege.</summary>
    public readonly string Description = reader.GetNullableString("Description") ?? "";

    /// <summary>Missed days that may be signed later, in a month.</summary>
    public readonly int RemedyCount = reader.GetValue<int>("RemedyCount");

    public readonly int LimitBuyArenaTicket = reader.GetValue<int>("LimitBuyArenaTicket");
    public readonly int LimitBuyGloryTicket = reader.GetValue<int>("LimitBuyGloryTicket");
    public readonly int RingTaskRefreshTimes = reader.GetValue<int>("RingTaskRefreshTimes");
    public readonly int MazeUseSweepTimes = reader.GetValue<int>("MazeUseSweepTimes");
    public readonly int MazeBuySweepTimes = reader.GetValue<int>("MazeBuySweepTimes");

    /// <summary>Always there, once the function for them is open.</summary>
    public readonly List<BuffInfo> Buffs = BuffPairs.Read(reader.GetNullableString("Buff"));

    public readonly int MineAttackTimes = reader.GetValue<int>("MineAttackTimes");
    public readonly int MineOccupyTimes = reader.GetValue<int>("MineOccupyTimes");

    /// <summary>Bosses that are fought without the player.</summary>
    public readonly int AutoFightLevel = reader.GetValue<int>("AutoFightLevel");

    public readonly int CampaignSpeedUpTimes = reader.GetValue<int>("CampaignSpeedUpTimes");
    public readonly int TrialsSpeedUpTimes = reader.GetValue<int>("TrialsSpeedUpTimes");
}
