/*
 * Shows a leader's place, name and damage, with a bar for the share in the damage of all shown
 * leaders. That sum comes from the owning list, which must have updated it before it calls
 * SetData.
 */
namespace GameUI;

/// <summary>A leader's row in <see cref="WorldBossRealTimePlayerRank"/>.</summary>
public sealed class WorldBossRealTimeRankItem : Component
{
    const long AbbreviatedFrom = 1000000;

    public Slider slider;
    public Text txtName;
    public Text txtDamage;

    BossLeaderPlayer? info;

    /// <param name="leader">Null hides the row.</param>
    public void SetData(BossLeaderPlayer? leader)
    {
        info = leader;
        Object.Active = leader != null;
        RefreshRank();
    }

    public void RefreshRank()
    {
        if (info == null)
            return;
        txtName.Value = $"{info.Ranking}、{PlayerText.Line(info.GetNickName())}";
        txtDamage.Value = info.TotalDamage < AbbreviatedFrom ? $"{info.TotalDamage}" : CommonUtil.GetAbbreviatedNumber(info.TotalDamage);
        // Rankings count from 1, places among the siblings from 0.
        Place.Index = info.Ranking - 1;
        // 300 of 1200 fills a quarter; the lower bound of 1 prevents a division by zero while
        // nobody has dealt damage.
        slider.Value = (float)info.TotalDamage / Math.Max(1, WorldBossRealTimePlayerRank.Ins!.AllDamage);
    }
}
