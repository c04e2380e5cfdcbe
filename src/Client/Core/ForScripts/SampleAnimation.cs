namespace GameClient;

/// <summary>Marks a figure whose clips are shown as samples.</summary>
public sealed class SampleAnimation : Component;
