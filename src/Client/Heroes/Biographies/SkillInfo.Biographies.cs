namespace GameClient;

public partial class SkillInfo
{
    /// <summary>Adds the bonus of an unlocked biography chapter.</summary>
    public void ApplyHistoryArr(HistoryInfo history)
    {
        CDTimePlus += history.Data.CDTime * (Data.CDTime + Data.CDTimeDamping * (Level - 1));
        ExtraLevel += history.Data.ExtraLevel;
    }
}
