namespace GameUI;

/// <summary>Builds the row of what a team brings into a fight.</summary>
public static class BuffIcons
{
    /// <summary>
    /// Replaces the parent's children by icons of the team's combo skills and of the buffs of VIP level, office, stamp and potions.
    /// Returns whether there is any.
    /// </summary>
    public static bool Fill(Place parent, TeamInfo team) =>
        Fill(parent, team, Client.Me.VIPLevel, Client.Officer.GetNowOfficer(), Client.Officer.GetNowStamp(), Client.Me.TimeBuff);

    /// <summary>The same for the team of another player.</summary>
    public static bool Fill(Place parent, TeamInfo team, VIPLevel vip, OfficerData? officer, StampData? stamp, List<BuffInfo>? timed)
    {
        parent.Object.DestroyChildren(now: true);
        foreach (var combo in Client.Skill.GetComboSkillList(team.Heros) ?? [])
            ComboBuffIcon.Instantiate(parent).SetData(combo.SkillInfo);

        List<BuffInfo> buffs = [.. vip.Data.Buffs, .. officer?.Buffs ?? []];
        if (stamp?.Buff is { } stamped)
            buffs.Add(stamped);
        buffs.AddRange(timed ?? []);
        foreach (var buff in buffs)
            BuffIcon.Instantiate(parent).SetData(buff);
        return parent.ChildCount > 0;
    }
}
