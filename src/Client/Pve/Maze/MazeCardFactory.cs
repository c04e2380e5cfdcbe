namespace GameUI;

/// <summary>Tells what the codes of a floor's grid mean. A negative code is its card lying face down.</summary>
public static class MazeCardFactory
{
    const int Nothing = 0, Wall = 1, Way = 2, Monster = 3, Box = 4, Trap = 5, Boss = 6;

    public static MazeType TypeOf(int code) => code switch
    {
        < 0 => MazeType.CantSee,
        Nothing or Wall => MazeType.NoWay,
        Way => MazeType.Way,
        Monster => MazeType.Monster,
        Box => MazeType.RewardBox,
        Trap => MazeType.Trap,
        _ => MazeType.Boss,
    };

    public static CardItemEvent CreateCardItemEvent(int type) => Math.Abs(type) switch
    {
        Monster => new MonsterCardItemEvent(),
        Box => new RewardCardItemEvent(),
        Boss => new BossCardItemEvent(),
        _ => new CardItemEvent(),
    };
}
