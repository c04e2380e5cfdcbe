namespace ZorvPlugin.Update;

public enum UpdateType
{
    NoUpdate,

    /// <summary>A whole new version that the player has to install.</summary>
    MainPak,

    /// <summary>Files to download.</summary>
    Patch,
}
