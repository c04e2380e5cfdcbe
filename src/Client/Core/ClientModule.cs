using ZorvPlugin.Data.SQLite;

namespace GameClient;

/// <summary>
/// One feature of the game. <see cref="Client"/> starts all modules in three passes, each pass going through all of them before
/// the next begins, and empties them in the opposite order.
/// </summary>
public abstract class ClientModule : Component
{
    /// <summary>First pass: the time to read tables.</summary>
    public virtual void InitData(DbAccess db) { }

    /// <summary>Second pass, and again whenever the server sends the player's whole state: take your part of it.</summary>
    public virtual void InitInfo(JObject json) { }

    /// <summary>Last pass: all modules have their tables and their state.</summary>
    public virtual void InitEnd() { }

    /// <summary>Forget the tables.</summary>
    public virtual void ResetData() { }

    /// <summary>Forget the player.</summary>
    public virtual void ResetInfo() { }
}
