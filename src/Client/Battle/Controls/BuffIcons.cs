namespace GameUI;

/// <summary>Builds the row of what a team brings into a fight.</summary>
public static class BuffIcons
{
    /// <summary>
    /// Replaces the parent's children by icons of the team's combo skills and of the buffs of VIP level, office and stamp.
    /// Returns whether there is any.
    /// </summary>
    public static bool Fill(Place parent, TeamInfo team)
    {
        parent.Object.DestroyChildren(now: true);
        foreach (var combo in Client.Skill.GetComboSkillList(team.Heros) ?? [])
            ComboBuffIcon.Instantiate(parent).SetData(combo.SkillInfo);

        List<BuffInfo> buffs = [.. Client.Me.VIPLevel.Data.Buffs, .. Client.Officer.GetNowOfficer()?.Buffs ?? []];
        if (Client.Officer.GetNowStamp()?.Buff is { } stamp)
            buffs.Add(stamp);
        foreach (var buff in buffs)
            BuffIcon.Instantiate(parent).SetData(buff);
        return parent.ChildCount > 0;
    }
}
