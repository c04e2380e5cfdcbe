namespace Tz4;

/// <summary>Lets its object live on when another scene is loaded.</summary>
public sealed class DontDestroyThis : Component
{
    protected override void OnCreated() => Object.SurvivesScenes = true;
}
