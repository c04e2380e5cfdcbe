namespace GameUI;

/// <summary>Builds the row of what a team brings into a fight.</summary>
public static class BuffIcons
{
    /// <summary>
    /// Replaces the parent's children by icons of the team's combo skills and of the buffs of VIP level, office, stamp and potions.
    /// Returns whether there is any.
    /// </summary>
    /// <param name="levels">Whether the icons show their levels. Without them they can be small; their tips tell what they do.</param>
    public static bool Fill(Place parent, TeamInfo team, bool levels = false) =>
        Fill(parent, team, Client.Me.VIPLevel, Client.Officer.GetNowOfficer(), Client.Officer.GetNowStamp(), Client.Me.TimeBuff, levels);

    /// <summary>The same for the team of another player.</summary>
    public static bool Fill(Place parent, TeamInfo team, VIPLevel vip, OfficerData? officer, StampData? stamp, List<BuffInfo>? timed, bool levels = false)
    {
        parent.Object.DestroyChildren(now: true);
        foreach (var combo in Client.Skill.GetComboSkillList(team.Heros) ?? [])
        {
            var icon = ComboBuffIcon.Instantiate(parent);
            icon.SetData(combo.SkillInfo);
            icon.txtLevel.Object.Active = levels;
        }

        List<BuffInfo> buffs = [.. vip.Data.Buffs, .. officer?.Buffs ?? []];
        if (stamp?.Buff is { } stamped)
            buffs.Add(stamped);
        buffs.AddRange(timed ?? []);
        foreach (var buff in buffs)
        {
            var icon = BuffIcon.Instantiate(parent);
            icon.SetData(buff);
            icon.txtLevel.Object.Active = levels;
        }
        var hasAny = parent.ChildCount > 0;
        if (parent.Object.GetAbove<BuffFold>(hidden: true) is var fold && fold)
            fold.Object.Active = hasAny;
        return hasAny;
    }
}
