namespace Game;

/// <summary>Lets both teams watch their duels, each on its own side.</summary>
public class WaitingTeams : Component
{
    /// <summary>How far behind the court's middle they float: before the palace and its scroll, to whatever side the court has turned these.</summary>
    const float Behind = 2.6f;

    WaitingTeam? ours, theirs;
    Field? land;
    Camera view = null!;

    protected override void OnStarted() => (land, view) = (Place.Parent!.Object.GetBelow<Field>(), Object.Get<Camera>()!);

    protected override void OnLateFrame()
    {
        if (!land || GameModeGlory.Ins is not { } duels || Hero.HeroList.Count == 0)
            return;
        var depth = Place.DirectionToLocal(land.Place.Position - Place.Position).Z + Behind;
        (ours ??= new(duels, true)).Watch(duels, view, depth);
        (theirs ??= new(duels, false)).Watch(duels, view, depth);
    }
}
