/*
 * Enabling collects the renderers below the object and starts a routine that polls them; IsVisible
 * counts as true until the first poll, and disabling ends the routine and resets it to false.
 */
using System.Collections;

namespace GameUI;

/// <summary>Checks regularly whether a camera sees any renderer of its object.</summary>
public class CheckVisibilityTool : Component
{
    readonly List<Renderer> renderers = [];

    /// <summary>Seconds between two checks.</summary>
    public float checkCD;

    public bool IsVisible { get; private set; }

    protected override void OnEnabled()
    {
        IsVisible = true;
        renderers.Clear();
        Object.GetAllBelow(renderers);
        StartRoutine(Check());
    }

    protected override void OnDisabled()
    {
        StopRoutine();
        IsVisible = false;
    }

    IEnumerator Check()
    {
        while (true)
        {
            yield return Wait.Seconds(checkCD);
            // Renderers may be destroyed between polls, so each is tested first; an empty list
            // gives false.
            IsVisible = renderers.Exists(static renderer => renderer && renderer.IsVisible);
        }
    }
}
