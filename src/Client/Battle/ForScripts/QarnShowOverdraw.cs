/*
 * Hooks into the drawing of the camera on its own object while enabled. Before each draw it saves
 * the camera's clear settings, clears to Color.Clear and swaps in a counting shader; after the
 * draw it puts everything back, so the changes last for that draw alone.
 */
namespace Game;

/// <summary>Lets its camera show how often each pixel is drawn.</summary>
public class QarnShowOverdraw : Component
{
    /// <summary>Also counts what is hidden behind other things.</summary>
    public bool fullOverdraw;
    public Shader? shaderWithZ, shaderWithoutZ;

    Camera camera = null!;
    Color oldColor;
    ClearMode oldClear;

    protected override void OnEnabled()
    {
        camera = Object.Get<Camera>()!;
        camera.Drawing += Begin;
        camera.Drawn += End;
    }

    protected override void OnDisabled()
    {
        camera.Drawing -= Begin;
        camera.Drawn -= End;
    }

    void Begin(Camera camera)
    {
        (oldColor, oldClear) = (camera.ClearColor, camera.Clear);
        (camera.ClearColor, camera.Clear) = (Color.Clear, ClearMode.Color);
        // Without the depth test, hidden surfaces are counted too.
        camera.ReplacementShader = fullOverdraw ? shaderWithoutZ : shaderWithZ;
    }

    void End(Camera camera)
    {
        camera.ReplacementShader = null;
        (camera.ClearColor, camera.Clear) = (oldColor, oldClear);
    }
}
