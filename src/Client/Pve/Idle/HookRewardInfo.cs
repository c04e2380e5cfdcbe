namespace GameClient;

/// <summary>What a time of idle fighting has brought, for the screen that shows it.</summary>
public class HookRewardInfo
{
    /// <summary>Null when the server named no drops.</summary>
    public List<RewardItemInfo>? RewardList;
    public long GetExp;
    public long GetGold;
    public long GetStamina;
    public int CampaignId;

    /// <summary>In seconds.</summary>
    public long HookTime;

    /// <summary>The server has multiplied the drops.</summary>
    public bool IsRate;

    public HookRewardInfo() { }

    public HookRewardInfo(List<RewardItemInfo>? rewardList, long exp, long gold, int campaignId, int stamina, long hookTime, bool isRate)
    {
        RewardList = rewardList;
        GetExp = exp;
        GetGold = gold;
        CampaignId = campaignId;
        GetStamina = stamina;
        HookTime = hookTime;
        IsRate = isRate;
    }

    /// <summary>Adds what an earlier time has brought that the player has not been told of.</summary>
    internal HookRewardInfo Joined(HookRewardInfo earlier) => new()
    {
        RewardList = ModCampaign.Merged([.. earlier.RewardList ?? [], .. RewardList ?? []]),
        GetExp = earlier.GetExp + GetExp,
        GetGold = earlier.GetGold + GetGold,
        GetStamina = earlier.GetStamina + GetStamina,
        CampaignId = CampaignId,
        HookTime = earlier.HookTime + HookTime,
        IsRate = earlier.IsRate || IsRate,
    };

    public string CampaignDesc => Client.Campaign[CampaignId] is { Data: var stage } ? $"{stage.PreMapName} · {stage.MapName}" : "";
    public string TimeDesc => CommonUtil.GetSimpleFormatTimeInChinese(HookTime);
}
