namespace Game;

/// <summary>A word that is to stand over a fighter.</summary>
public readonly record struct HudInfo(CharacterCom target, string text);
