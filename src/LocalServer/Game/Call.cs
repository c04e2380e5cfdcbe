namespace Server.Game;

/// <summary>All that one request needs and leaves behind.</summary>
sealed class Call(World world, Player player, long now)
{
    public World World => world;
    public Player Player => player;
    public long Now => now;
    public Bag Bag { get; } = new(player, world.Tables, now);

    /// <summary>For whom (none: all), what, and its arguments.</summary>
    public List<(string? Player, string Name, object?[] Arguments)> Pushes { get; } = [];
}
