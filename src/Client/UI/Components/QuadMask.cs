namespace ZorvPlugin;

/// <summary>
/// Covers all that a camera sees, except for a rectangle: guides show the player what to press. It belongs on an object
/// below the camera's own.
/// </summary>
public class QuadMask : Component
{
    static readonly int[] triangles = [5, 4, 0, 5, 0, 1, 6, 5, 1, 6, 1, 2, 7, 6, 2, 7, 2, 3, 4, 7, 3, 4, 3, 0];
    static readonly Vector3[] mSides = new Vector3[4];

    public Camera? camera;
    public Material Material;

    /// <summary>The hole in the mask's own space; 0, 0 is the middle of the view.</summary>
    Rect rect;

    /// <summary>The corners of the view, then those of the hole, clockwise from the lower left.</summary>
    readonly Vector3[] verts = new Vector3[8];
    Mesh? mesh;

    /// <summary>The size of the view in world units.</summary>
    Vector2 cornerScreen;

    /// <summary>Pixels per world unit.</summary>
    float screenRate;

    public static Vector2 screenSize => new(App.Width, App.Height);

    /// <summary>Must be called first. The hole covers the whole view until it is set.</summary>
    public void Init(Camera cam)
    {
        camera = cam;
        var parent = Place.Parent;
        Place.SetParent(null);
        Place.LocalScale = Vector3.One;
        Place.SetParent(parent);
        Place.LocalPosition = new(0, 0, cam.Near);

        var corners = GetWorldCorners(cam, cam.Near);
        for (var i = 0; i < 4; i++)
            verts[i] = verts[i + 4] = (corners[i] - Place.Position) with { Z = 0 };
        cornerScreen = new(Vector3.Distance(corners[1], corners[2]), Vector3.Distance(corners[0], corners[1]));
        screenRate = cam.PixelArea.Width / cornerScreen.X;

        mesh = new();
        mesh.Points.AddRange(verts);
        mesh.Triangles.AddRange(triangles);
        mesh.Changed();
        var renderer = Object.GetOrAdd<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.SharedMaterials = [Material];
    }

    /// <summary>Puts the hole round a part of the screen, in pixels from the lower left.</summary>
    public void Set(Rect screenRect)
    {
        var corner = camera!.ScreenToViewport(new(screenRect.X, screenRect.Y, 0));
        rect = new((corner.X - .5f) * cornerScreen.X, (corner.Y - .5f) * cornerScreen.Y, screenRect.Width / screenRate, screenRect.Height / screenRate);
        UpdateMesh();
    }

    /// <summary>Puts the hole round a point of the world.</summary>
    /// <param name="wh">Its size in pixels.</param>
    public void SetByWorld(Vector3 worldPos, Vector2 wh)
    {
        var middle = camera!.WorldToScreen(worldPos);
        Set(new(middle.X - wh.X / 2, middle.Y - wh.Y / 2, wh.X, wh.Y));
    }

    public void UpdateMesh()
    {
        if (!mesh)
            return;
        verts[4] = new(rect.X, rect.Y, 0);
        verts[5] = new(rect.X, rect.Top, 0);
        verts[6] = new(rect.Right, rect.Top, 0);
        verts[7] = new(rect.Right, rect.Y, 0);
        for (var i = 4; i < 8; i++)
            mesh.Points[i] = verts[i];
        mesh.Changed();
    }

    /// <summary>
    /// The corners of a camera's view at a distance, clockwise from the lower left, in the world or as seen from a place. The next
    /// call writes over them.
    /// </summary>
    public static Vector3[] GetWorldCorners(Camera cam, float depth, Place? relativeTo = null)
    {
        mSides[0] = cam.ViewportToWorld(new(0, 0, depth));
        mSides[1] = cam.ViewportToWorld(new(0, 1, depth));
        mSides[2] = cam.ViewportToWorld(new(1, 1, depth));
        mSides[3] = cam.ViewportToWorld(new(1, 0, depth));
        if (relativeTo)
            for (var i = 0; i < 4; i++)
                mSides[i] = relativeTo.ToLocal(mSides[i]);
        return mSides;
    }
}
