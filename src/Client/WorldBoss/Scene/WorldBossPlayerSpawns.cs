namespace Game;

/// <summary>Hands out the places where the players of a room stand.</summary>
public class WorldBossPlayerSpawns : Component
{
    public Place[] spawns = [];
    public Place MineSpawnTran;

    /// <summary>The places up to <see cref="otherIndex"/> are taken, the rest are free.</summary>
    Place[] othersSpawns = [];
    int otherIndex = -1;

    protected override void OnStarted()
    {
        var unused = RandomStream.Rules.Range(1, 3);
        othersSpawns = [.. spawns.Where((_, i) => i != unused)];
        for (var i = 0; i < othersSpawns.Length; i++)
            Swap(RandomStream.Rules.Range(0, othersSpawns.Length), RandomStream.Rules.Range(0, othersSpawns.Length));
    }

    public Place GetMinePosition() => MineSpawnTran;

    /// <summary>Returns null when all places are taken.</summary>
    public Place? GetNextPosition(bool isMine)
    {
        if (isMine)
            return GetMinePosition();
        if (otherIndex + 1 < othersSpawns.Length)
            return othersSpawns[++otherIndex];
        Log.Info("没有多余位置");
        return null;
    }

    public void ReleasePosition(Place spawnTransform)
    {
        var index = Array.IndexOf(othersSpawns, spawnTransform);
        if (index >= 0 && index <= otherIndex)
            Swap(index, otherIndex--);
    }

    void Swap(int i, int j) => (othersSpawns[i], othersSpawns[j]) = (othersSpawns[j], othersSpawns[i]);
}
