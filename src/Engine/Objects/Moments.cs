namespace Engine;

/// <summary>The calls that a component class can override.</summary>
[Flags]
enum Moments : ushort
{
    None = 0,
    Created = 1,
    Enabled = 1 << 1,
    Started = 1 << 2,
    Physics = 1 << 3,
    Frame = 1 << 4,
    Motion = 1 << 5,
    Late = 1 << 6,
    Overlay = 1 << 7,
    Disabled = 1 << 8,
    Destroyed = 1 << 9,
    Paused = 1 << 10,
    Switched = 1 << 11,
    Contact = 1 << 12,
    Step = 1 << 13,

    /// <summary>The calls that are made only after the start call.</summary>
    Running = Physics | Step | Frame | Motion | Late | Overlay,
}
