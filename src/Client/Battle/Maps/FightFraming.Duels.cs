namespace Game;

/// <summary>The whole exchange of a duel.</summary>
public partial class FightFraming
{
    /// <summary>
    /// How far the view has to follow a blow until both duellists are seen with all their hair and a margin beside them, however far it throws one of them and
    /// however large they are shown. The framing knows only where they stand.
    /// </summary>
    Vector3 LostInDuel()
    {
        const float margin = .025f, halfHead = .72f, thrown = .25f, halfBody = .45f, most = .3f;
        var across = new Axis(margin, 1 - margin, MathF.Tan(cam.FieldOfView / 2 * Maths.ToRadians) * App.Width / App.Height);
        foreach (var fighter in CharacterManager.Fighters)
        {
            var body = fighter.characterRenderer;
            if (!fighter.characterHealth.isAlive || body.RunsIn || body.IsUnseen || body.MainRenderer is not Figure figure)
                continue;
            var size = body.Stature * body.Growth * body.Prominence;
            Include(body.Face.Position, (halfHead + thrown * Math.Min(figure.Blow.Length, 1)) * size); // He throws up his arms.
            Include(body.Standing, halfBody * size);
        }
        if (across.IsEmpty)
            return Vector3.Zero;
        var back = Math.Clamp(across.Retreat, 0, distance * most);
        return new(across.ShiftTo(0, back), 0, -back);

        void Include(Vector3 at, float room)
        {
            var seen = Place.DirectionToLocal(at - Place.Position);
            across.Include(seen.X - room, seen.X + room, seen.Z);
        }
    }
}
