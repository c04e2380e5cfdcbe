namespace Tour;

/// <summary>The walk of one feature. The tour finds every such class and runs it in a process of its own; see README.md.</summary>
interface IFeature
{
    /// <summary>Who is signed in and in the city when the walk begins. With null it begins at the program's start.</summary>
    string? Account => "grown";

    void Walk(Guide guide);
}
