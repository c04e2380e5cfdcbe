/*
 * Both public methods go through one switch that ignores numbers outside the list: with three
 * lights, -1 and 3 do nothing.
 */
namespace GameUI;

/// <summary>Lights that are switched by their numbers.</summary>
public class CommonLightController : Component
{
    public List<SceneObject> lights = [];

    public void ShowLight(int index) => Switch(index, true);
    public void DisShowLight(int index) => Switch(index, false);

    void Switch(int index, bool on)
    {
        if (index >= 0 && index < lights.Count)
            lights[index].Active = on;
    }
}
