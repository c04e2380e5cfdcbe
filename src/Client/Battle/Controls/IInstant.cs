namespace GameUI;

/// <summary>
/// What a remote control clicks as soon as OK goes down. In a fight each moment counts, and so does each press, however soon it follows the last one.
/// </summary>
public interface IInstant : IPointerClick;
