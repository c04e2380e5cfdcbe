namespace Server.Game;

/// <summary>The context and the results of one request.</summary>
sealed class Call(World world, Player player, long now)
{
    public World World => world;
    public Player Player => player;
    public long Now => now;
    public Bag Bag { get; } = new(player, world.Tables, now, world.Chance) { Guilds = world.Guilds(player.ID) };

    public List<Push> Pushes { get; } = [];
}
