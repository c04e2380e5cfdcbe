namespace GameUI;

/// <summary>The channel that a line of the chat strip comes from.</summary>
public enum ChatLineKind
{
    SystemBroadcast,
    PublicChat,
    GuildChat,

    /// <summary>Private chat.</summary>
    PvpChat,
    WorldBossChat,
}
