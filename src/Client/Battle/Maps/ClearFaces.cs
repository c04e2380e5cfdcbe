namespace Game;

/// <summary>Keeps effects thin over the faces of fighters, so that no shield or blast hides who is there. It stands beside a camera.</summary>
public class ClearFaces : Component
{
    const int Most = 24;

    /// <summary>How many pixels of the picture share one value. Asking for the faces at each pixel of each effect would take a third of a frame.</summary>
    const int Coarse = 4;

    static readonly Material effects = Material.Find("World/Effect")!;

    readonly Material thinned = new(Shader.Find("Screen/Thinned")!);
    readonly RenderTexture strengths = new(App.Width / Coarse, App.Height / Coarse, hasDepth: false);
    readonly Vector4[] faces = new Vector4[Most];

    protected override void OnStarted()
    {
        thinned.Set("_Faces", faces);
        foreach (var camera in Object.GetAllBelow<Camera>(hidden: true))
        {
            camera.Drawing += FindFaces;
            camera.Drawn += static _ => effects.Set("_Thinned", (Texture?)null);
        }
    }

    protected override void OnDestroyed() => strengths.Release();

    void FindFaces(Camera camera)
    {
        var count = 0;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (count < Most && fighter && fighter.Object.Active && fighter.characterHealth.isAlive && fighter.characterHealth.hud is var hud && hud
                    && hud.FaceIn(camera) is { Height: > 0 } face) // Those behind the camera would appear on their heads.
                    faces[count++] = new(face.Center.X, face.Center.Y, 2 / face.Width, 2 / face.Height);
        if (count == 0)
            return;
        if (count < Most)
            faces[count] = default;
        Blit.Draw(null, strengths, thinned);
        effects.Set("_Thinned", strengths);
    }
}
