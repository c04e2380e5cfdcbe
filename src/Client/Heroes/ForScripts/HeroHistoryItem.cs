namespace GameUI;

/// <summary>The title and the story of one biography chapter.</summary>
public sealed class HeroHistoryItem : Component
{
    public Text Title;
    public Text Content;

    public void UpdateInfo(HistoryData data)
    {
        Title.Value = data.Name;
        Content.Value = data.Story;
    }
}
