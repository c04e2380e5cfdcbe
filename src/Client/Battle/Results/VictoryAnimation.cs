namespace GameUI;

/// <summary>Reveals the parts of the victory screen in turn and then reports that it has finished.</summary>
public sealed class VictoryAnimation : Component
{
    public sealed class VictoryItem
    {
        public SceneObject target;

        /// <summary>Seconds until the next part; 0 waits until this one hides itself.</summary>
        public float time;
    }

    public VictoryItem[] items = [];

    float runTime, nextTime;
    int currentIndex;

    protected override void OnEnabled() => Reset();
    protected override void OnDisabled() => Reset();

    void Reset()
    {
        runTime = nextTime = currentIndex = 0;
        foreach (var item in items)
            item.target.Active = false;
    }

    protected override void OnFrame()
    {
        if (currentIndex < 0)
            return;
        var last = currentIndex > 0 ? items[currentIndex - 1] : null;
        if (last is not { time: 0 })
            runTime += Time.RealDelta;
        if (runTime > nextTime && currentIndex < items.Length && (last is not { time: 0 } || !last.target.Active))
        {
            nextTime += items[currentIndex].time;
            items[currentIndex++].target.Active = true;
        }
        if (currentIndex < items.Length)
            return;
        currentIndex = -1;
        if (Client.Game.MapData is { } map) // The player may have signed out just now.
            Client.EventMgr.SendEvent(EventEnum.UI_GameOver_Win, Client.Game.Mode, map.MapID, Client.Game.GameInfo.ClearRank);
        if (Client.Game.MapInfo is not ArenaInfo { IsNewBestRanking: true })
            return;
        // The victory is seen first, and nobody can leave it meanwhile.
        const float seen = 1.2f;
        Input.IgnorePresses(seen);
        CallLater(ShowBestRanking, seen);
    }

    static void ShowBestRanking()
    {
        Greetings.GuardPresses();
        ArenaBestRankingDialog.Show();
    }
}
