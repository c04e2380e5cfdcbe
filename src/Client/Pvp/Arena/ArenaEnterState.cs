namespace GameClient;

public enum ArenaEnterState
{
    /// <summary>No fight is left, and no ticket may be bought today.</summary>
    BuyTicketLimited,
    /// <summary>No fight is left, but a ticket may be bought.</summary>
    Limited,
    InCD,
    CanEnter,
}
