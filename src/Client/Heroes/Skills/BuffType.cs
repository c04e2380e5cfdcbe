namespace GameClient;

/// <summary>The kinds of account buffs that can be requested from the server again.</summary>
public enum BuffType
{
    VIP,
}
