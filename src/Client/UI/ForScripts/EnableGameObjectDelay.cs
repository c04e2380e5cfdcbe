using System.Collections;

namespace GameUI;

/// <summary>Shows other objects some time after it was shown itself.</summary>
public sealed class EnableGameObjectDelay : Component
{
    public float time;
    public List<SceneObject> gameObjects = [];

    protected override void OnEnabled() => StartRoutine(Enable());

    IEnumerator Enable()
    {
        yield return Wait.Seconds(time);
        foreach (var o in gameObjects)
            o.Active = true;
    }
}
