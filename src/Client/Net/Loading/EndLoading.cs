using GameUI;

namespace GameClient;

/// <summary>Stands in a scene and tells the loading bar that the scene is there.</summary>
public class EndLoading : Component
{
    protected override void OnStarted()
    {
        Resources.FreeUnused();
        GC.Collect();
        LoadingBar.IsLoaded = true;
    }
}
