namespace GameUI;

/// <summary>A reward chest on a board. The templates below UI/Chest give it its colour.</summary>
public sealed class ChestFigure : Component
{
    public enum Pose { Close, FallDown, CanOpen, Open, Opened }

    /// <summary>Each pose is an object of its own, whose entrance plays when it is shown.</summary>
    public SceneObject[] poses = [];

    public void Play(Pose pose)
    {
        foreach (var (i, shown) in poses.Index())
            shown.Active = i == (int)pose;
    }
}
