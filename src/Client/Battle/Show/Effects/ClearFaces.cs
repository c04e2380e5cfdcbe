namespace Game;

/// <summary>Keeps effects thin before the faces of fighters, so that no shield or blast hides who is there. It stands beside a camera.</summary>
public class ClearFaces : Component
{
    const int Most = 24;

    /// <summary>How many pixels of the picture share one value. Asking for the faces at each pixel of each effect would take a third of a frame.</summary>
    const int Coarse = 6;

    static readonly Material effects = Material.Find("World/Effect")!;

    readonly Material thinned = new(Shader.Find("Screen/Thinned")!);
    readonly RenderTexture strengths = new(App.Width / Coarse, App.Height / Coarse, hasDepth: false);
    readonly Vector4[] faces = new Vector4[Most], depths = new Vector4[Most];

    /// <summary>The strengths, if there are faces in the picture.</summary>
    Texture? found;

    protected override void OnStarted()
    {
        thinned.Set("_Faces", faces);
        thinned.Set("_Depths", depths);
        foreach (var camera in Object.GetAllBelow<Camera>(hidden: true))
        {
            camera.Drawing += camera.Object == Object ? FindFaces : _ => effects.Set("_Thinned", found); // The others draw over the same view.
            camera.Drawn += static _ => effects.Set("_Thinned", (Texture?)null);
        }
    }

    protected override void OnDestroyed() => strengths.Release();

    void FindFaces(Camera camera)
    {
        found = null;
        var count = 0;
        var (nearest, farthest) = (float.PositiveInfinity, 0f);
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (count < Most && fighter && fighter.Object.Active && fighter.characterHealth.isAlive && FightShow.instance is not { IsAlone: true }
                    && fighter.characterHealth.hud is var hud && hud
                    && hud.FaceIn(camera) is { Height: > 0 } face) // Those behind the camera would appear on their heads.
                {
                    var at = camera.WorldToViewport(hud.face.Position); // A head that is bent lies beside the place below its top.
                    faces[count] = new(at.X, at.Y, 2 / face.Width, 2 / face.Height);
                    (depths[count].X, depths[count++].Y) = (at.Z, fighter.characterRenderer.IsEnlarged ? 1 : 0);
                    (nearest, farthest) = (MathF.Min(nearest, at.Z), MathF.Max(farthest, at.Z));
                }
        if (count == 0 || GameManager.ins && GameManager.ins.IsEnding) // The light of the last blow hides nobody for long, and would have holes.
            return;
        if (count < Most)
            faces[count] = default;
        var range = new Vector4(nearest, MathF.Max(1, farthest - nearest), 0, 0);
        thinned.Set("_Range", range);
        effects.Set("_Range", range);
        Blit.Draw(null, strengths, thinned);
        effects.Set("_Thinned", found = strengths);
    }
}
