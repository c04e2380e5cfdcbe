namespace GameClient;

/// <summary>Takes the money for an order. Afterwards the seller asks the game server for the goods.</summary>
public interface IPayPlugin
{
    /// <summary>While true, sellers start no other payment.</summary>
    bool IsPaying { get; }

    /// <param name="onDone">Whether the order was paid. It is not called for a payment that never gets an answer.</param>
    void Pay(PayOrderReq req, Action<bool> onDone);

    /// <summary>Returns the receipts that the platform still holds, as JSON.</summary>
    string? GetPaidOrder();

    /// <summary>Tells the platform which receipts the server has accepted.</summary>
    void ConsumeOrder(JObject result);

    /// <summary>Forgets all open requests.</summary>
    void ResetState();
}
