using Server.Game;

namespace Server.Web;

/// <summary>Reports which orders are paid. No money is taken locally; the client's test page marks an order as paid.</summary>
sealed class OrderService(World world)
{
    public object States(Form form)
    {
        if (Find(form.Text("paid")) is { } paid)
            paid["Paid"] = true;
        return (form.Json("orders") as JsonArray ?? []).Select(order => order.Text()).Where(order => Find(order) is not null).Distinct()
            .ToDictionary(order => order, order => Find(order)!["Paid"].Is() ? 1 : 0);
    }

    JsonObject? Find(string order) => world.Storage.Find($"order/{order}");
}
