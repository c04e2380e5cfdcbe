using GameUI;

namespace Game;

/// <summary>Lets whatever grows and stands on the land make room for all who are seen on the <see cref="Stage"/>, and for what lies behind the controls.</summary>
sealed class Clearing(Stage stage)
{
    /// <summary>How far ahead of those who run it is already gone, in seconds of their way.</summary>
    const float Ahead = .7f;

    readonly Field land = Scenes.Find<Field>()!;

    public void Keep(Beat? beat, List<Actor> cast)
    {
        if (land.Ring == 0)
            return; // What stands round a single court is arranged for its view.
        land.Raised = FightRoom.Shown is var page && page ? page.Raised : 0;
        land.IsCalm = beat is { Kind: BeatKind.Victory };
        ClearBehind.Find(land.Covered);
        land.Fighters.Clear();
        foreach (var actor in cast)
            if (actor.Fights)
            {
                var (at, size) = (stage.Place.ToWorld(actor.Home), actor.Body.Stature);
                land.Fighters.Add((at, size));
                if (stage.Pace != default)
                    land.Fighters.Add((at + stage.Pace * Ahead, size));
            }
    }
}
