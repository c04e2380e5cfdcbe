using Server.Game;

namespace Server.Modules;

/// <summary>The chests that open with what a guild's members have devoted today, and the members' damage board.</summary>
sealed class GuildCampaignModule : Module
{
    protected internal override void OnNewDay()
    {
        if (World.Guilds(Me.ID).Of(Me.ID) is { } guild)
            Me.Forgotten.AddRange(Tables["GuildCampaign"]
                .Where(chest => IsOpen(chest, guild, Me.DayOf(Me.LastCame)) && !Me.EndedDay!.Object("GuildCampaign")[chest.Key].Is())
                .SelectMany(chest => chest.Pairs()));
    }

    bool IsOpen(Row chest, JsonObject guild, GameDay day) =>
        guild.Object("Members").Sum(member => World.Guilds(Me.ID).Devotion(guild, member.Key, day)) >= chest.Int("TaskGoal");

    /// <param name="chest">Counted from 1.</param>
    public object?[] GetTeamReward(int chest)
    {
        var guild = World.Guilds(Me.ID).Of(Me.ID) ?? throw new Refusal(GuildCode.NotInGuild);
        var task = Tables["GuildCampaign"].ElementAtOrDefault(chest - 1) ?? throw new Refusal(Code.BadRequest);
        if (!IsOpen(task, guild, Me.Day))
            Fail(Code.NotYet);
        TakeOnce(Me.Today.Object("GuildCampaign"), chest.Key());
        Give(task.Pairs());
        return [Changes()];
    }

    /// <summary>Ranks the members of the player's guild by their damage on today's field of the world boss.</summary>
    public object?[] GetTeamLeaderBoard()
    {
        var guild = World.Guilds(Me.ID).Of(Me.ID) ?? throw new Refusal(GuildCode.NotInGuild);
        var members = BossField.OfToday(World, Me.ID).Ranking().FindAll(row => guild.Object("Members").ContainsKey(row.ID));
        var rows = members.Select((member, i) =>
        {
            var row = People.Profile(member.ID)!;
            row["Ranking"] = i + 1;
            row["Damage"] = member.Damage;
            row["Team"] = TeamOf(member.ID, WorldBossModule.TeamNote);
            return row;
        });
        return [members.FindIndex(member => member.ID == Me.ID) + 1, rows.ToList()];
    }
}
