namespace GameUI;

/// <summary>Marks the place of a chapter's reward for stars, for scripts.</summary>
public sealed class ChapterStarReward : Component;
