namespace GameUI;

/// <summary>A speaker's panel. Taps pass through it to its dialog.</summary>
public sealed class StoryContent : BaseStoryContent;
