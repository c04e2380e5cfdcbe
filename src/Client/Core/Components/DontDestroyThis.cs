namespace Tz4;

/// <summary>Keeps its object alive when another scene is loaded.</summary>
public sealed class DontDestroyThis : Component
{
    protected override void OnCreated() => Object.SurvivesScenes = true;
}
