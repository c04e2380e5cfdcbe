namespace GameClient;

public class ModLeaderboard : ClientModule
{
    /// <summary>Lit while a title waits on the board of the campaign.</summary>
    public readonly NotifyMark CampaignNotify = new();
}
