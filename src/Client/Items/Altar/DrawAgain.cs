namespace GameUI;

/// <summary>The offer of a draw's result to repeat the draw.</summary>
public sealed record DrawAgain(string Label, ItemAmount Cost, Action Draw);
