namespace Game;

public enum CampaignGameState
{
    None,
    Fight,

    /// <summary>The heroes walk to the next enemies.</summary>
    Search,
    Story,
    Spawn,
}
