namespace Engine;

/// <summary>Looks along its forward axis and draws the layers of its mask; several draw in the order of their depth.</summary>
public sealed class Camera : Component
{
    /// <summary>The first active camera tagged "MainCamera"; may be missing.</summary>
    public static Camera? Main => throw new NotImplementedException();
    public static IReadOnlyList<Camera> All => throw new NotImplementedException();

    public float Depth { get; set; }
    public bool Orthographic { get; set; }

    /// <summary>Half the height of the picture in world units.</summary>
    public float Size { get; set; } = 5;
    public float FieldOfView { get; set; } = 60;
    public float Near { get; set; } = .3f;
    public float Far { get; set; } = 1000;

    /// <summary>Part of the screen, in fractions.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);
    public Rect PixelArea => throw new NotImplementedException();
    public int Mask { get; set; } = Layers.All;

    /// <summary>Draw distance by layer; 0 means up to the far plane.</summary>
    public float[] LayerDistances { get; set; } = new float[32];
    public ClearMode Clear { get; set; } = ClearMode.Color;
    public Color ClearColor { get; set; } = Color.Black;
    public RenderTexture? Target { get; set; }

    /// <summary>Draws instead of the objects' own shaders.</summary>
    public Shader? ReplacementShader { get; set; }
    public Matrix View => throw new NotImplementedException();
    public Matrix Projection { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public void ResetProjection() => throw new NotImplementedException();

    public event Action<Camera>? Drawing;
    public event Action<Camera>? Drawn;

    /// <summary>Draws now, also while the camera is off.</summary>
    public void Draw() => throw new NotImplementedException();

    /// <summary>Screen points count design pixels from the lower left; z is the distance from the camera.</summary>
    public Vector3 WorldToScreen(Vector3 world) => throw new NotImplementedException();
    public Vector3 ScreenToWorld(Vector3 screen) => throw new NotImplementedException();
    public Vector3 WorldToViewport(Vector3 world) => throw new NotImplementedException();
    public Vector3 ViewportToWorld(Vector3 viewport) => throw new NotImplementedException();
    public Vector3 ScreenToViewport(Vector3 screen) => throw new NotImplementedException();
    public Ray ScreenRay(Vector2 screen) => throw new NotImplementedException();
}
