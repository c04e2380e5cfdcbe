namespace Shared;

/// <summary>Only a full disk is the player's to mend, so it has a message of its own.</summary>
static class Disk
{
    public const string Full = "磁盘满了，请腾出一些空间再试";

    public static bool IsFull(Exception e) => e is IOException && e.HResult == (OperatingSystem.IsWindows() ? unchecked((int)0x80070070) : 28);
}
