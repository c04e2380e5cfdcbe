namespace Server.Game;

/// <summary>A game server that players can choose.</summary>
/// <param name="Number">Its id in the protocol and the prefix of its players' ids.</param>
/// <param name="Status">1 new, 2 smooth, 3 full, 4 under maintenance</param>
sealed record Zone(int Number, string Name, int Status, string Tag = "")
{
    /// <summary>Sorted oldest first. New players get the last one.</summary>
    public static readonly Zone[] All =
    [
        new(1, "晓渡口", 3, "老友茶楼"), new(2, "百灯桥", 2), new(3, "枫林口", 2), new(4, "矿车道", 4),
        new(5, "浅镜滩", 2), new(6, "冰栈道", 3), new(7, "断云梯", 2), new(8, "无灯村", 2),
        new(9, "芦花滩", 2), new(10, "糖画巷", 2), new(11, "落叶溪", 2), new(12, "炉火街", 1, "新开张"),
    ];

    public string Player(long user) => $"{Number}_{user}";
}
