namespace Game;

/// <summary>Keeps effects thin over the faces of fighters, so that no shield or blast hides who is there. It stands beside a camera.</summary>
public class ClearFaces : Component
{
    const int Most = 24;

    static readonly Material effects = Material.Find("World/Effect")!;
    static readonly Vector4[] none = new Vector4[Most];

    readonly Vector4[] faces = new Vector4[Most];

    protected override void OnStarted()
    {
        foreach (var camera in Object.GetAllBelow<Camera>(hidden: true))
        {
            camera.Drawing += FindFaces;
            camera.Drawn += static _ => effects.Set("_Faces", none);
        }
    }

    void FindFaces(Camera camera)
    {
        var count = 0;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (count < Most && fighter && fighter.Object.Active && fighter.characterHealth.isAlive && fighter.characterHealth.hud is var hud && hud
                    && hud.FaceIn(camera) is { Height: > 0 } face) // Those behind the camera would appear on their heads.
                    faces[count++] = new(face.Center.X * 2 - 1, face.Center.Y * 2 - 1, 1 / face.Width, 1 / face.Height);
        if (count < Most)
            faces[count] = default;
        effects.Set("_Faces", faces);
    }
}
