using System.Reflection;

namespace GameClient;

/// <summary>
/// One feature of the game. <see cref="Client"/> starts all modules in three passes, each pass going through all of them before
/// the next begins, and empties them in the opposite order.
/// </summary>
public abstract class ClientModule : Component
{
    /// <summary>First pass: reads the module's tables.</summary>
    public virtual void InitData(DbAccess db) { }

    /// <summary>Second pass: takes the module's part of the player's state. Runs again when the server replaces that state.</summary>
    public virtual void InitInfo(JObject json) { }

    /// <summary>Last pass: all modules have their tables and their state.</summary>
    public virtual void InitEnd() { }

    /// <summary>
    /// A new day of the game has begun, and today's counters are empty. It is called once however long the player or the computer was
    /// away, before the screens hear of it by <see cref="EventEnum.System_OverDay"/>.
    /// </summary>
    public virtual void OnNewDay() { }

    /// <summary>The new day belongs to another week than the day before. Called after <see cref="OnNewDay"/>.</summary>
    public virtual void OnNewWeek() { }

    /// <summary>The server has told the time. What began by a clock that was hours ahead must not wait for them.</summary>
    public virtual void OnClockSet() { }

    /// <summary>
    /// Lights or clears the module's red dots by what is due now. It is called once a second and after everything that the server answers or
    /// tells, so that no feature has to. Only what changes with an event keeps its dot itself: tasks, and news that the player has yet to see.
    /// </summary>
    public virtual void CheckNotify() { }

    /// <summary>A hero has left the player for good. A later hero of the same kind gets the same id.</summary>
    public virtual void OnHeroGone(HeroInfo hero) { }

    /// <summary>
    /// The player has signed out. The module's read-only collections are emptied and its red dots reset, so only what else it has to forget needs
    /// an override.
    /// </summary>
    public virtual void ResetData()
    {
        for (var type = GetType(); type != typeof(ClientModule); type = type.BaseType!)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.IsInitOnly)
                    PerAccountAttribute.Empty(field.GetValue(this));
    }

    /// <summary>
    /// Drops what <see cref="InitInfo"/> has taken: before <see cref="ResetData"/> at a sign-out, and alone when the server replaces the player's
    /// state. The tables stay then, so no list empties itself.
    /// </summary>
    public virtual void ResetInfo() { }
}
