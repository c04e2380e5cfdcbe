namespace GameClient;

/// <summary>Another player with the stored team that fights for them.</summary>
public abstract class PvpEnemy : PlayerInfo
{
    /// <summary>Null when the record carries no team.</summary>
    public TeamInfo? Team;
    public StampData? Stamp;
    public List<BuffInfo>? TimeBuffs;

    protected virtual TeamInfo NewTeam() => new();

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        InitBoosts(json);
        InitTeamInfo(json);
    }

    protected void InitBoosts(JObject json)
    {
        Stamp = Client.Officer.Stamps.Get(json["StampID"].OptInt(-1));
        TimeBuffs = Client.Buff.GetTimeBuffList(json["TimeBuff"].GetArray());
    }

    /// <summary>Reads the team, if the record has one, and gives it what strengthens this player.</summary>
    public void InitTeamInfo(JObject json)
    {
        if (json["Team"] is not JArray heroes)
            return;
        Team = NewTeam();
        Team.LoadHero(heroes);
        if (json["ComboSkill"] is JArray ids)
        {
            // Another player's game may know others.
            var combos = ids.ToList(id => Client.Skill.GetComboSkillData(id.AsInt())).Distinct().OfType<ComboSkillData>();
            Team.LoadOwnComboSkill([.. combos.Select(combo => new ComboSkillInfo(combo))]);
        }
        Team.LoadBuff(Client.Buff.GetBuffList(json["Buff"].GetArray()));
        Team.LoadArtifact(Artifact);
        Team.LoadOfficer(Officer, Stamp);
        Team.LoadTimeBuff(TimeBuffs);
    }
}
