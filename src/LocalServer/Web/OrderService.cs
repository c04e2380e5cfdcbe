using Server.Game;

namespace Server.Web;

/// <summary>Tells which orders of the game server are paid: on this machine each one is, and nobody pays for it.</summary>
sealed class OrderService(World world)
{
    public object States(Form form) =>
        (form.Json("orders") as JsonArray ?? []).Select(order => order.Text()).Where(order => world.Storage.Find($"order/{order}") is not null).Distinct()
            .ToDictionary(order => order, _ => 1);
}
