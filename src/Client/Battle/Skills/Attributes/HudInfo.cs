namespace Game;

/// <summary>A word to show above a fighter.</summary>
public readonly record struct HudInfo(CharacterCom target, string text);
