namespace Game;

/// <summary>The screen of a conquest fight.</summary>
public interface IConquestUI : IArenaUI;
