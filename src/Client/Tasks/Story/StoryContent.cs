namespace GameUI;

/// <summary>A speaker's panel. Clicks that hit it go no further.</summary>
public sealed class StoryContent : BaseStoryContent, IPointerClick
{
    public void OnPointerClick(PointerEvent e) { }
}
