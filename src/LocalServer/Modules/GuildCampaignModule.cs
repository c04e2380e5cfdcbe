using Server.Game;

namespace Server.Modules;

/// <summary>The chests that open with what a guild's members have devoted today.</summary>
sealed class GuildCampaignModule : Module
{
    /// <param name="chest">Counted from 1.</param>
    public object?[] GetTeamReward(int chest)
    {
        var guilds = World.Guilds(Me.ID);
        var guild = guilds.Of(Me.ID) ?? throw new Refusal(GuildCode.NotInGuild);
        var task = Tables["GuildCampaign"].ElementAtOrDefault(chest - 1) ?? throw new Refusal(Code.BadRequest);
        if (guild.Object("Members").Sum(member => guilds.TodayDevote(guild, member.Key)) < task.Int("TaskGoal"))
            Fail(Code.NotYet);
        TakeOnce(Me.Today.Object("GuildCampaign"), chest.Key());
        Give(task.Pairs());
        return [Changes()];
    }
}
