/*
 * Holds the hero's chapters in fixed slots and converts their unlocked flags to and from JSON by
 * slot position. CreateHistorys must run before ReadHistorys, which only sets flags on chapters
 * that exist.
 */
namespace GameClient;

public partial class HeroInfo
{
    public const int HistorySlots = 6;

    /// <summary>The chapters of the hero's biography. Slots past the last chapter hold null.</summary>
    public readonly HistoryInfo?[] Historys = new HistoryInfo?[HistorySlots];

    /// <summary>
    /// A hero with fewer than six chapters does not count as full, even with all of them unlocked.
    /// </summary>
    public bool IsFullHistory => EquipedHistoryCount == HistorySlots;
    public int EquipedHistoryCount => Historys.Count(history => history is { Equiped: true });

    void CreateHistorys()
    {
        for (var i = 0; i < Data.Data.Historys.Count; i++)
            Historys[i] = new(this, false, i);
    }

    void ReadHistorys(JArray? unlocked)
    {
        // A missing or short array reads as locked. The flag is set directly, without the
        // recalculation and event of SetEquiped.
        foreach (var history in Historys)
            history?.Equiped = unlocked?.ElementAtOrDefault(history.Index)?.OptBool(false) == true;
    }

    JArray WriteHistorys() => JArray.From(Historys, history => history?.Equiped);

    void ApplyHistorys()
    {
        // ApplyHistoryArr adds to the skill's bonuses, so a second pass over the same values would
        // count each chapter twice.
        foreach (var history in Historys)
            if (history is { Equiped: true, Data.Skill: { } skill })
                GetSkill(skill.ID)?.ApplyHistoryArr(history);
    }
}
