namespace Engine;

/// <summary>What a pointer did; positions are design pixels, origin lower left.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>When the press began, on the clock of <see cref="Time.RealNow"/>.</summary>
    public double PressedAt { get; internal set; }
    public Vector2 Moved { get; internal set; }
    public float Wheel { get; internal set; }

    /// <summary>The object under the pointer.</summary>
    public SceneObject? Over { get; internal set; }
    public SceneObject? Pressed { get; internal set; }
    public SceneObject? Dragged { get; internal set; }
    public Camera? PressCamera { get; internal set; }
}
