namespace GameClient;

public partial class SkillInfo
{
    /// <summary>What biographies add to each second of the cool-down.</summary>
    float biographyShare;

    /// <summary>Adds the bonus of an unlocked biography chapter.</summary>
    public void ApplyHistoryArr(HistoryInfo history)
    {
        CDTimePlus += history.Data.CDTime * (Data.CDTime + Data.CDTimeDamping * (Level - 1));
        biographyShare += history.Data.CDTime;
        ExtraLevel += history.Data.ExtraLevel;
    }
}
