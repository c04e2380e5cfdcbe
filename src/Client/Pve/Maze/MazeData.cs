namespace GameClient;

/// <summary>A floor of the maze tower: a row of the table Maze.</summary>
public class MazeData
{
    const int Boxes = 3;
    const int RewardsPerBox = 3;
    const int NormalRewards = 3;

    public readonly int ID;

    /// <summary>The card codes by row and column; the player meets row 0 first.</summary>
    public readonly int[,] Path;
    public readonly Dictionary<int, List<ItemAmount>> BoxRewardList = [];

    /// <summary>The campaign stage whose enemies the floor's fights use, with that stage's factors.</summary>
    public readonly int CampaignID;
    public readonly PrimaryAttr AttrFactor = 1;
    public readonly List<ItemAmount> FirstRewardList;

    /// <summary>What a sweep brings.</summary>
    public readonly List<ItemAmount> NormalRewardList;

    /// <summary>What the first victory brings.</summary>
    public readonly List<ItemAmount> AllRewardList;

    public MazeData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Path = GetPath(reader.GetValue<string>("Path"));
        for (var box = 0; box < Boxes; box++)
            BoxRewardList[box] = ReadRewards(reader, "Reward", box * RewardsPerBox + 1, RewardsPerBox);
        foreach (var reward in BoxRewardList.Values.SelectMany(rewards => rewards))
            reward.Data.GetWayInfo.DroppedInMaze = true;
        CampaignID = reader.GetValue<int>("CampaignID");
        AttrFactor.Life = reader.GetValue<float>("LifeFactor");
        AttrFactor.Attack = reader.GetValue<float>("AttackFactor");
        AttrFactor.Armor = reader.GetValue<float>("ArmorFactor");
        FirstRewardList = [new(reader.GetValue<int>("FirstReward_ID"), reader.GetValue<int>("FirstReward_Amount"))];
        NormalRewardList = ReadRewards(reader, "NormalReward", 1, NormalRewards);
        AllRewardList = [.. FirstRewardList, .. NormalRewardList];
    }

    public CampaignInfo CurCampaignInfo => Client.Campaign[CampaignID]!;

    public MazeTowerState State =>
        ID > Client.Maze.CurMazeID ? MazeTowerState.Locked
        : ID == Client.Maze.CurMazeID ? MazeTowerState.Unlocked
        : ID == Client.Maze.PassMazeID && Client.Maze.CanSweep ? MazeTowerState.CanSweep
        : MazeTowerState.Pass;

    static List<ItemAmount> ReadRewards(SqliteDataReader reader, string column, int first, int count)
    {
        List<ItemAmount> rewards = [];
        for (var k = first; k < first + count; k++)
            if (reader.GetNullable<int>($"{column}{k}_ID") is { } item && reader.GetNullable<int>($"{column}{k}_Amount") is { } amount)
                rewards.Add(new(item, amount));
        return rewards;
    }

    /// <summary>Reads rows joined by "," whose cells are joined by "|". The first row gives the width; faulty cells are logged and stay 0.</summary>
    public int[,] GetPath(string path)
    {
        var rows = Array.ConvertAll(path.Split(','), row => row.Split('|'));
        var grid = new int[rows.Length, rows[0].Length];
        for (var row = 0; row < rows.Length; row++)
            for (var column = 0; column < rows[row].Length; column++)
            {
                if (column >= rows[0].Length)
                    Log.Error($"迷宫数据错误(检查每行数字个数是否一样多)： ID = {ID}, 行:{row + 1}, 列:{column + 1}");
                else if (!int.TryParse(rows[row][column], out grid[row, column]))
                    Log.Error($"迷宫数据格式错误(检查是否多写标点符号)： ID = {ID} , 行:{row + 1}, 列:{column + 1}");
            }
        return grid;
    }
}
