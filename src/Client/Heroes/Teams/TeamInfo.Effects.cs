namespace GameClient;

/// <summary>What the team's owner lends to all its heroes for a battle: artifact, office, stamp and buffs.</summary>
public partial class TeamInfo
{
    /// <summary>The time-limited buffs that have a timer, each with the end that the timer is set to.</summary>
    readonly HashSet<(BuffInfo Buff, long End)> timed = [];

    /// <summary>The owner's own list. The team adds to a copy of it.</summary>
    List<BuffInfo> accountBuffs = [];
    bool hasEffects;

    /// <summary>All buffs that the heroes get. They hold this same list while the effects last.</summary>
    public List<BuffInfo> BuffInfos = [];
    public List<BuffInfo>? TimeBuffs;
    public ArtifactInfo? Artifact;
    public OfficerData? Officer;
    public StampData? Stamp;

    public void LoadBuff(List<BuffInfo> buffs)
    {
        accountBuffs = buffs;
        BuffInfos = [.. buffs];
    }

    public void LoadArtifact(ArtifactInfo? artifact) => Artifact = artifact;
    public void LoadTimeBuff(List<BuffInfo>? buffs) => TimeBuffs = buffs;

    public void LoadOfficer(OfficerData? officer, StampData? stamp)
    {
        Officer = officer;
        Stamp = stamp;
    }

    /// <summary>Gives the heroes everything that was loaded.</summary>
    public void MakeExtraEffect()
    {
        hasEffects = true;
        MakeArtifactEffect();
        MakeOfficerEffect();
        MakeTimeBuffEffect();
        MakeBuffEffect();
    }

    public void RemoveExtraEffect()
    {
        hasEffects = false;
        RemoveArtifactEffect();
        RemoveOfficerEffect();
        RemoveTimeBuffEffect();
        RemoveBuffEffect();
    }

    /// <summary>Makes the effects anew after one of their sources has changed.</summary>
    public void RefreshTeamBuff()
    {
        LoadBuff(accountBuffs);
        MakeExtraEffect();
    }

    public void MakeArtifactEffect()
    {
        foreach (var hero in Heros)
            hero?.LoadArtifact(Artifact);
        BuffInfos.AddRange(ArtifactBuffs());
    }

    public void MakeOfficerEffect() => BuffInfos.AddRange(OfficeBuffs());

    public void MakeTimeBuffEffect()
    {
        if (TimeBuffs is not { } buffs)
            return;
        foreach (var buff in buffs)
        {
            BuffInfos.Add(buff);
            buff.Data.EndTime = 0;
            if (buff.EndTime != 0 && timed.Add((buff, buff.EndTime)))
                EndInTime(buff, buffs);
        }
    }

    void EndInTime(BuffInfo buff, List<BuffInfo> source)
    {
        var end = buff.EndTime;
        Client.Timer.AddTimer(end, () =>
        {
            timed.Remove((buff, end));
            if (buff.EndTime == end)
                source.RemoveAll(other => other == buff);
            if (hasEffects)
                RefreshTeamBuff();
        });
    }

    public void MakeBuffEffect()
    {
        foreach (var hero in Heros)
            hero?.LoadBuffs(BuffInfos);
    }

    public void RemoveArtifactEffect()
    {
        foreach (var hero in Heros)
            hero?.LoadArtifact(null);
        Withdraw(ArtifactBuffs());
    }

    public void RemoveOfficerEffect() => Withdraw(OfficeBuffs());
    public void RemoveTimeBuffEffect() => Withdraw(TimeBuffs ?? []);

    public void RemoveBuffEffect()
    {
        foreach (var hero in Heros)
            hero?.LoadBuffs(null);
    }

    void Withdraw(IEnumerable<BuffInfo> buffs)
    {
        foreach (var buff in buffs)
            BuffInfos.Remove(buff);
    }

    IEnumerable<BuffInfo> ArtifactBuffs() =>
        Artifact?.OpenTalents.Select(slot => slot.data!.Skill).Where(skill => !skill.Data.IsNullSkill) ?? [];

    IEnumerable<BuffInfo> OfficeBuffs()
    {
        foreach (var buff in Officer?.Buffs ?? [])
            yield return buff;
        if (Stamp?.Buff is { } stamped)
            yield return stamped;
    }
}
