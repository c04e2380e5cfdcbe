namespace Engine;

/// <summary>The placement of a scene object: its parent, its order among its siblings, position, rotation and scale.</summary>
public class Place : Component
{
    public Place? Parent { get => throw new NotImplementedException(); set => SetParent(value); }
    public Place Root => throw new NotImplementedException();

    public void SetParent(Place? parent, bool keepWorld = true) => throw new NotImplementedException();

    public int ChildCount => throw new NotImplementedException();
    public Place Child(int index) => throw new NotImplementedException();
    public bool IsBelow(Place other) => throw new NotImplementedException();

    /// <summary>Order among the siblings; later ones are drawn above.</summary>
    public int Index { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public void ToFront() => throw new NotImplementedException();
    public void ToBack() => throw new NotImplementedException();

    public Vector3 LocalPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Quaternion LocalRotation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 LocalScale { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Degrees: roll (z) first, then pitch (x), then yaw (y).</summary>
    public Vector3 LocalAngles { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public Vector3 Position { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Quaternion Rotation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 Angles { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 WorldScale => throw new NotImplementedException();

    public Vector3 Forward { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 Right => throw new NotImplementedException();
    public Vector3 Up => throw new NotImplementedException();

    public void Move(Vector3 by, bool inWorldAxes = false) => throw new NotImplementedException();
    public void Turn(Vector3 degrees, bool inWorldAxes = false) => throw new NotImplementedException();
    public void LookAt(Vector3 point) => throw new NotImplementedException();

    public Vector3 ToWorld(Vector3 localPoint) => throw new NotImplementedException();
    public Vector3 ToLocal(Vector3 worldPoint) => throw new NotImplementedException();
    public Vector3 DirectionToWorld(Vector3 localDirection) => throw new NotImplementedException();
    public Vector3 DirectionToLocal(Vector3 worldDirection) => throw new NotImplementedException();

    public Matrix LocalToWorld => throw new NotImplementedException();
    public Matrix WorldToLocal => throw new NotImplementedException();

    /// <summary>Grows whenever this place or one above it has moved; lets drawing and physics skip what stands still.</summary>
    public int Version => throw new NotImplementedException();
}
