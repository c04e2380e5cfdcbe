namespace GameClient;

/// <summary>The privileges of a VIP level. Limits are per day unless stated otherwise.</summary>
public class VIPLevelData(SqliteDataReader reader)
{
    /// <summary>The total of paid gems that completes this level.</summary>
    public readonly int PaidGem = reader.GetValue<int>("PaidGem");

    public readonly int SkillPointMax = reader.GetValue<int>("SkillPointMax");

    /// <summary>Multiplies the restore time of a skill point.</summary>
    public readonly float SpRestoreRate = reader.GetValue<float>("SpRestoreRate");

    public readonly int LimitAlchemy;
    public readonly int LimitBuyStamina = reader.GetValue<int>("LimitBuyStamina");

    /// <summary>Multiplies the stamina cap of the player's level.</summary>
    public readonly float MaxStamina = reader.GetValue<float>("MaxStamina");

    public readonly int LimitBuyAdventureValue = reader.GetValue<int>("LimitBuyAdventureValue");
    public readonly float MaxAdventureValue = reader.GetValue<float>("MaxAdventureValue");

    /// <summary>Multiplies the restore time of an adventure point.</summary>
    public readonly float AdvRestoreRate = reader.GetValue<float>("AdvRestoreRate");

    public readonly int MoneyTreeCount_Free = reader.GetValue<int>("MoneyTreeCount_Free");
    public readonly int MoneyTreeCount_Pay = reader.GetValue<int>("MoneyTreeCount_Pay");
    public readonly int LimitResetConquest = reader.GetValue<int>("LimitResetConquest");
    public readonly int FreeMeleeRevive = reader.GetValue<int>("FreeMeleeRevive");

    /// <summary>Extra entries for each trial chapter.</summary>
    public readonly int TrialEnter = reader.GetValue<int>("Trial_Enter");

    public readonly int Guild_PrayLimit = reader.GetValue<int>("GuildPrayLimit");

    /// <summary>How to reach the level, and then a line for each privilege.</summary>
    public readonly string Description = reader.GetNullableString("Description") ?? "";

    /// <summary>How many missed sign-in days can be made up per month.</summary>
    public readonly int RemedyCount = reader.GetValue<int>("RemedyCount");

    public readonly int LimitBuyArenaTicket = reader.GetValue<int>("LimitBuyArenaTicket");
    public readonly int LimitBuyGloryTicket = reader.GetValue<int>("LimitBuyGloryTicket");
    public readonly int RingTaskRefreshTimes = reader.GetValue<int>("RingTaskRefreshTimes");
    public readonly int MazeUseSweepTimes = reader.GetValue<int>("MazeUseSweepTimes");
    public readonly int MazeBuySweepTimes = reader.GetValue<int>("MazeBuySweepTimes");

    /// <summary>Permanent buffs, active once their function is unlocked.</summary>
    public readonly List<BuffInfo> Buffs = BuffPairs.Read(reader.GetNullableString("Buff"));

    public readonly int MineAttackTimes = reader.GetValue<int>("MineAttackTimes");
    public readonly int MineOccupyTimes = reader.GetValue<int>("MineOccupyTimes");

    /// <summary>How many bosses can be fought automatically.</summary>
    public readonly int AutoFightLevel = reader.GetValue<int>("AutoFightLevel");

    public readonly int CampaignSpeedUpTimes = reader.GetValue<int>("CampaignSpeedUpTimes");
    public readonly int TrialsSpeedUpTimes = reader.GetValue<int>("TrialsSpeedUpTimes");
}
