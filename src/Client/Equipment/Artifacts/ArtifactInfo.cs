namespace GameClient;

/// <summary>One artifact of a player. The main one lends its attributes, talents and skill to the whole team.</summary>
public partial class ArtifactInfo
{
    public const int SKILL_COUNT = 3;

    public readonly ArtifactData Data;
    public readonly ArtifactLevel Level = new();

    /// <summary>The three talent slots; null where a slot is empty.</summary>
    public readonly List<ArtifactSkillData?> Skills = [null, null, null];

    /// <summary>0 for an artifact that stays.</summary>
    public readonly long EndTime;

    /// <summary>Tells artifacts of one kind apart; 0 for one that is not registered.</summary>
    public int Index;

    public ArtifactInfo(JObject json, int index) : this(Client.Artifact[json["ID"].AsInt()]!)
    {
        Index = index;
        SetLevel(json["Level"].AsInt(), json["Exp"].AsInt(), json["MainSkill"].AsInt());
        EndTime = json["EndTime"].OptLong(0);
        LoadSkill(json["Skill"].AsArray());
    }

    /// <summary>A copy for display. It has no index and no end.</summary>
    public ArtifactInfo(ArtifactInfo info) : this(info.Data)
    {
        SetLevel(info.Level.Level, info.Level.Exp, info.MainSkill.Data.ID);
        Skills = [.. info.Skills];
    }

    internal ArtifactInfo(ArtifactData data) => Data = data;

    public ArtifactSkillInfo MainSkill { get; private set; }

    public PrimaryAttr Attr => Data.BaseAttr + Data.PlusAttr * (float)Level.Level;
    public bool IsMain => Client.Me.Artifact == this;
    public bool HasEnded => Data.TimeType != TimeType.Always && EndTime <= Client.System.NowTimeStamp;

    /// <summary>The experience that it gives when it is fed to another.</summary>
    public int ExpConvert => Data.Grade.ExpBase + (int)(Level.Exp * Data.Grade.ExpConvert);

    /// <summary>The talents in the open slots, each with its slot.</summary>
    public IEnumerable<DiscardArtifactData> OpenTalents =>
        Skills.Select((talent, slot) => new DiscardArtifactData(slot, talent)).Where(slot => slot.data != null && IsSkillUnlock(slot.index));

    public int GetUnLockLevel(int index) => Client.System.GetMiscValue<int>($"Artifact.SkillUnlock_{index}");
    public bool IsSkillUnlock(int index) => index is >= 0 and < SKILL_COUNT && !Data.IsMat && Level.Level >= GetUnLockLevel(index);
    public ArtifactIntensifier GetIntensifier() => new(this);
    public void Remove() => Client.Artifact.RemoveInfo(Data.ID, Index);

    /// <summary>Attack and armour count twice, as physical and as magical.</summary>
    public int GetBattlePoint()
    {
        var attr = Attr;
        var sum = attr.Life * .244f;
        sum += (attr.Attack + attr.Attack) * .323f;
        sum += (attr.Armor + attr.Armor) * .125f;
        sum += Level.Level * 65;
        foreach (var talent in Skills)
            sum += (talent?.Rating.Grade ?? 0) * 100;
        return (int)sum;
    }

    /// <param name="highlightColor">The colour of the stressed lines; empty for none.</param>
    public string GetAttrDesc(string highlightColor)
    {
        var attr = Attr;
        var stress = Data.HighLight;
        return string.Join('\n',
            Line("基础生命+", attr.Life, stress.Life),
            Line("物理攻击+", attr.Attack, stress.Attack),
            Line("法术攻击+", attr.Attack, stress.Attack),
            Line("物理护甲+", attr.Armor, stress.Armor),
            Line("法术护甲+", attr.Armor, stress.Armor));

        string Line(string label, float value, float highlight)
        {
            var line = FormattableString.Invariant($"{label}{value:0.#}");
            return highlight > 0 && highlightColor != "" ? $"<color=\"{highlightColor}\">{line}</color>" : line;
        }
    }

    public void SetMain(Action<bool>? onDone)
    {
        if (IsMain || Data.IsMat)
        {
            onDone?.Invoke(IsMain);
            return;
        }
        Client.DataPack.Request("Artifact", "SetMain", [Data.ID, Index], _ =>
        {
            Client.Me.Artifact = this;
            Client.EventMgr.SendEvent(EventEnum.Artifact_SetMain, Data.ID, Index);
            SyncBattlePower(null);
        }, onDone);
    }

    public void SyncBattlePower(Action<bool>? onDone) => Client.DataPack.Request("Artifact", "SyncBattlePower", [GetBattlePoint()],
        _ => Client.EventMgr.SendEvent(EventEnum.Artifact_SyncInfo, Data.ID, Index), onDone, silent: true);

    /// <summary>The main skill follows the level, so it is built anew with it.</summary>
    void SetLevel(int level, int exp, int mainSkill)
    {
        Level.SetValue(level, exp);
        MainSkill = new(mainSkill, Data.Grade, level);
    }
}
