namespace GameClient;

static class LeaderRows
{
    /// <summary>Reads the lines of a ranking in the order received.</summary>
    public static List<IPlayerLeader> Read<T>(JToken rows, Func<T> create) where T : PlayerInfo, IPlayerLeader =>
        rows.AsArray().ToList(IPlayerLeader (json) =>
        {
            var row = create();
            row.InitInfo(json.AsObject());
            return row;
        });
}
