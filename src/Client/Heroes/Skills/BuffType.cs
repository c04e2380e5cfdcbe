namespace GameClient;

/// <summary>The buffs of an account that the server can be asked for again.</summary>
public enum BuffType
{
    VIP,
}
