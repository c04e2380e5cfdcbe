namespace GameClient;

/// <summary>Marks a figure whose size was fitted by hand.</summary>
public sealed class CharacterSizeFit : Component;
