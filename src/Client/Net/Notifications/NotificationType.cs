namespace GameClient;

/// <summary>The kinds of reminders; the player can switch off the first six.</summary>
public enum NotificationType
{
    Nine_Clock = 90,
    Twelve_Clock = 120,
    Eighteen_Clock = 180,
    Twenty_Clock = 200,
    Twenty_One_Clock = 210,
    HookBoxRewardFull = 310,
    ResFull = 320,
    Attacked = 330,
    Chat = 340,
}
