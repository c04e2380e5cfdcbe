namespace Engine;

/// <summary>
/// Walks to a destination while avoiding other agents. It keeps its path when stopped, and other code may move its object at any time.
/// </summary>
public sealed partial class PathAgent : Component
{
    readonly WalkPath path = new();

    /// <summary>The index of the next corner; past the last one after arrival.</summary>
    int next;

    /// <summary>The side on which it passes others until its way is clear; 1 keeps them on its left.</summary>
    int side;
    int piece = -1, version;
    Vector3 destination;

    /// <summary>The position in this frame, and the position last written to the object.</summary>
    Vector3 position, known;
    Vector2 heading;
    float speed;

    SteppedPlace? shown;

    /// <summary>The top speed in units per second.</summary>
    public float Speed { get; set; } = 3.5f;
    public float Acceleration { get; set; } = 8;

    /// <summary>Degrees per second.</summary>
    public float TurnSpeed { get; set; } = 120;

    /// <summary>With a radius of 0 the agent passes through others.</summary>
    public float Radius { get; set; } = .5f;

    /// <summary>The distance from the destination at which the agent counts as arrived.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>Seconds that the agent runs on the spot before it pushes others aside.</summary>
    public float Patience { get; set; } = 2;

    /// <summary>A mask of the areas in which it walks, -1 for all.</summary>
    public int Areas { get; set; } = -1;

    /// <summary>Whether the agent turns to face where it walks.</summary>
    public bool Turns { get; set; } = true;

    /// <summary>Slows down before it arrives.</summary>
    public bool Brakes { get; set; } = true;

    /// <summary>Whether the agent repaths when the ground changes or other code moves it.</summary>
    public bool FindsNewPath { get; set; } = true;
    public bool UsesLinks { get; set; } = true;

    public bool IsStopped { get; private set; }

    /// <summary>The agent walks as close to this point as it can. A stopped agent waits for <see cref="Resume"/>.</summary>
    public Vector3 Destination
    {
        get => destination;
        set
        {
            destination = value;
            FindPath();
        }
    }

    public bool HasPath => path.Corners.Count > 0;

    /// <summary>Measured along the path; 0 without a path.</summary>
    public float RemainingDistance => DistanceFrom(Place.Position);

    public Vector3 Velocity
    {
        get => new(heading.X * speed, 0, heading.Y * speed);
        set
        {
            speed = WalkPiece.Flat(value).Length;
            heading = WalkPiece.Flat(value).Normalized;
        }
    }

    bool IsWalking => next < path.Corners.Count && !IsStopped && Speed > 0;

    /// <summary>Starts along a path, even if the agent was stopped.</summary>
    public bool Follow(WalkPath path)
    {
        if (path.Corners.Count == 0)
            return false;
        this.path.CopyFrom(path);
        destination = path.Corners[^1];
        SetOff();
        IsStopped = false;
        return true;
    }

    /// <summary>Stands still and keeps its path.</summary>
    public void Stop()
    {
        IsStopped = true;
        speed = 0;
    }

    public void Resume() => IsStopped = false;

    public void ForgetPath()
    {
        path.Clear();
        next = 0;
    }

    /// <summary>Displaces at once, staying on walkable ground.</summary>
    public void Shift(Vector3 by) => Place.Position = Navigation.Move(Place.Position, WalkPiece.Flat(by), Areas, ref piece);

    /// <summary>Hiding the object resets the agent; disabling only the component keeps its path.</summary>
    internal override void OnSwitched(bool on)
    {
        Navigation.Switch(this, on);
        if (on)
            (shown ??= new(Place)).Join();
        else
            shown!.Leave();
        if (on || Object.ActiveInTree)
            return;
        ForgetPath();
        speed = 0;
        IsStopped = false;
    }

    void FindPath()
    {
        Navigation.FindPath(Place.Position, destination, path, Areas, UsesLinks);
        SetOff();
    }

    void SetOff()
    {
        next = 1;
        version = Navigation.Version;
        known = Place.Position;
    }

    float DistanceFrom(Vector3 point)
    {
        var length = 0f;
        for (var i = next; i < path.Corners.Count; i++)
        {
            length += Flat(path.Corners[i] - point).Length;
            point = path.Corners[i];
        }
        return length;
    }

    static Vector2 Flat(Vector3 v) => WalkPiece.Flat(v);
}
