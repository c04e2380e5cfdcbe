namespace Server.Game;

/// <summary>An order whose goods are due.</summary>
/// <param name="Row">Its row of the table IAP.</param>
/// <param name="Goods">What the seller noted when it placed the order.</param>
sealed record PaidOrder(Row Row, int Count, JsonObject Goods)
{
    /// <summary>What the payment adds to the player's paid gems.</summary>
    public long VipExp => Row.Long("Amount") * Count;
}
