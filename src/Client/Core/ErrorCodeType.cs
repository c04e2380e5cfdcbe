namespace ZorvPlugin.Common;

/// <summary>How the player is told about a failure.</summary>
public enum ErrorCodeType
{
    Success,

    /// <summary>A short toast.</summary>
    Tip,

    /// <summary>A notice with one button.</summary>
    Notify,

    /// <summary>The choice to try again or to quit to the login.</summary>
    Retry,

    /// <summary>The player is signed out, then sees a notice.</summary>
    Logout,
}
