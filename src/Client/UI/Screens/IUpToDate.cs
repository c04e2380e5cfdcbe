namespace GameUI;

/// <summary>
/// A list, a page or another part of a screen that shows what may change while it is open. It is told when the player comes back to the
/// screen, and when a new day, a new level or a restored connection has changed things behind it.
/// </summary>
interface IUpToDate
{
    void ShowChanges();
}
