using GameUI;

namespace GameClient;

/// <summary>Tells the loading bar that its scene has loaded.</summary>
public class EndLoading : Component
{
    protected override void OnStarted()
    {
        Resources.FreeUnused();
        GC.Collect();
        LoadingBar.IsLoaded = true;
    }
}
