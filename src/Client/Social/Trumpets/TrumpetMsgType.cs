namespace GameClient;

public enum TrumpetMsgType
{
    /// <summary>Shown in the banner and in the world chat.</summary>
    Gold_Trumepet,

    /// <summary>Shown in the world chat only.</summary>
    Silvery_Trumepet,
}
