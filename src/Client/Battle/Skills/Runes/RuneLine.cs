namespace Game;

/// <summary>Turns from the hero towards the pointer.</summary>
public class RuneLine : RuneBase;
