/*
 * Runs two routines while enabled: one fetches the leaders of the field that the board shows, the
 * other counts the seconds down. Each successful reply restarts the countdown, sums the damage of
 * the shown leaders and fills the rows. Disabling stops both routines.
 */
using System.Collections;

namespace GameUI;

/// <summary>The field's leaders during the fight, fetched anew every few seconds.</summary>
public sealed class WorldBossRealTimePlayerRank : Component
{
    const int RefreshSeconds = 5;

    public static WorldBossRealTimePlayerRank? Ins { get; private set; }

    public WorldBossRealTimeRankItem[] items = [];
    public Text txtTime;
    public Group canvasGroup;

    WorldBossInfo? info;
    int timeCount;

    /// <summary>The damage of the shown leaders together.</summary>
    public long AllDamage { get; private set; }

    protected override void OnCreated() => Ins = this;

    protected override void OnEnabled()
    {
        // Invisible until a reply brings at least one leader.
        canvasGroup.Alpha = 0;
        info = WorldBossBoard.ShowWorldBossInfo;
        if (info == null)
        {
            Object.Active = false;
            return;
        }
        StartRoutine(Repeat(RefreshRank, RefreshSeconds));
        StartRoutine(Repeat(RefreshTime, 1));
    }

    protected override void OnDisabled() => StopRoutine();

    static IEnumerator Repeat(Action action, float seconds)
    {
        while (true)
        {
            action();
            yield return Wait.Seconds(seconds);
        }
    }

    public void RefreshRank() => info!.UpdateLeader(success =>
    {
        // A failed request leaves the old rows in place, and a reply may come after this component
        // is gone.
        if (!success || !this)
            return;
        ShowTime(RefreshSeconds);
        canvasGroup.Alpha = info.Leader.Count > 0 ? 1 : 0;
        // Must be set before the rows are filled, because each of them reads it to size its bar.
        AllDamage = info.Leader.Take(items.Length).Sum(leader => leader.TotalDamage);
        foreach (var (i, item) in items.Index())
            item.SetData(info.Leader.ElementAtOrDefault(i));
    });

    public void RefreshTime()
    {
        // Stays at 0 until the first successful reply, so nothing counts before it. After 1 it
        // starts again at 5, without showing 0, even if the next reply is late.
        if (timeCount > 0)
            ShowTime(timeCount > 1 ? timeCount - 1 : RefreshSeconds);
    }

    void ShowTime(int seconds)
    {
        timeCount = seconds;
        txtTime.Value = $"{seconds}s";
    }
}
