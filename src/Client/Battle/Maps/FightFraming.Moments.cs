namespace Game;

/// <summary>The pictures of a fight's moments.</summary>
public partial class FightFraming
{
    enum Moment { Fight, GreatSkill, CloseUp, LastBlow, Winners }

    /// <summary>How near the view comes to a single fighter, as a share of its usual distance, and to the last blow.</summary>
    static float CloseUp => App.Television ? .68f : .75f;
    const float ToLastBlow = .1f;

    /// <summary>The pitch at which the last blow is shown.</summary>
    static float Low => App.Television ? 12 : 20;

    /// <summary>How tall a fighter of normal size is at least, and the room over his head for the bar.</summary>
    const float Height = 1.7f, Headroom = .35f;

    /// <summary>The room to each side of his middle. In a high picture it is what decides how near the view comes.</summary>
    static float Radius => App.Television ? .7f : .55f;

    /// <summary>How far what a boss wears on his head and back reaches to each side of him when he throws himself about, for a fighter of size 1.</summary>
    internal const float Antlers = .95f;

    Moment FindMoment()
    {
        if (HighLightCamera.Leader)
            closeUntil = Math.Min(closeUntil, Time.RealNow); // Those whom a great skill strikes would be cut off.
        if (winners.Count > 0)
            return Moment.Winners;
        if (subject && Time.RealNow < closeUntil && !subject!.characterHealth.isAlive)
            return Moment.LastBlow;
        if (subject && Time.RealNow < closeUntil && !keepsOthers)
            return Moment.CloseUp;
        return HighLightCamera.Leader ? Moment.GreatSkill : Moment.Fight;
    }

    /// <summary>The fight's last blow, while it is seen.</summary>
    LastBlow? Blow => moment == Moment.LastBlow ? subject!.Object.Get<LastBlow>() : null;

    bool IsFighting => moment is Moment.Fight or Moment.GreatSkill;

    float PitchOf(Moment moment) => moment switch
    {
        Moment.LastBlow => Low * (Blow is var blow && blow ? blow!.View.Pitch : 1),
        Moment.Winners => App.Television && GiantBehind ? PitchToGiant : ToWinners.Pitch,
        _ => FightPitch - (acts ? acts!.Lowered : 0),
    };

    float FightPitch => Pitch > 0 ? Pitch : ownPitch;
    float ownPitch;

    /// <summary>Turns the camera to this moment's pitch and finds its picture.</summary>
    Shot Compose(Moment before, bool isCut)
    {
        // All are given places in the picture that a great skill finds.
        if (moment == Moment.GreatSkill && shot.Distance > 0)
            return before == moment ? shot : shot + away;
        ownPitch = Place.Angles.X;
        var ground = ownPosition + Place.Forward * (ownPosition.Y / -Place.Forward.Y);
        Place.Angles = Place.Angles with { X = PitchOf(moment) };
        var (left, right, bottom, top) = Free;
        var picture = new Picture(cam, ground, new(left, right), moment switch
        {
            Moment.Winners => new(GiantBehind ? BelowWithGiant : BelowWinners, top),
            _ => new(Sides > 0 ? Math.Min(Sides, bottom) : bottom, top),
        });
        if (moment == Moment.Winners)
            return Shot.From(ShowAllWinners(picture), Place);
        Fill(picture);
        if (picture.IsEmpty)
            return Shot.From(ownPosition, Place);
        var back = Math.Max(picture.Retreat, Closest) * (1 + (acts ? acts!.Wider : 0));
        var next = Shot.From(picture.Fit(back, Lowered), Place);
        return before == moment && !isCut && Rests(picture, next) ? shot : next;
    }

    /// <summary>How near the view may come. From lower down, too, although it is usually farther off there.</summary>
    float Closest => ownPosition.Y / MathF.Sin(FightPitch * Maths.ToRadians)
        * moment switch { Moment.LastBlow => ToLastBlow, Moment.CloseUp => CloseUp, _ => Nearest };

    /// <summary>Puts into a picture who belongs to this moment.</summary>
    void Fill(Picture picture)
    {
        if (moment == Moment.CloseUp)
            Include(picture, subject!.characterRenderer);
        else if (Blow is var blow && blow)
        {
            Include(picture, blow!.Striker);
            Include(picture, subject!.characterRenderer);
        }
        else
        {
            foreach (var fighter in CharacterManager.Fighters)
                if (fighter.characterHealth.hud)
                    Include(picture, fighter.characterRenderer);
        }
        if (moment == Moment.LastBlow && subject!.Object.Get<DeathAnimation>() is var fallen && fallen && fallen.Size > 0)
            IncludeFallen(picture, fallen);
    }

    /// <summary>Whether all still have room in the present picture, and wouldn't be much larger in the next one.</summary>
    bool Rests(Picture picture, Shot next)
    {
        const float aside = .2f, lower = .5f, nearer = .06f, beside = 1;
        return MathF.Abs(next.Pitch - shot.Pitch) < lower && next.Distance > shot.Distance * (1 - nearer) && (next.Focus - shot.Focus).Length < beside
            && picture.Missing(shot.Focus - Place.Forward * shot.Distance) < aside;
    }

    /// <summary>Shows something on the ground at this share of the picture.</summary>
    Shot ShotOf(Vector3 place, Vector2 at, float depth)
    {
        var half = HalfSlope * depth;
        var position = place - Place.Rotation * new Vector3((2 * at.X - 1) * half * App.Width / App.Height, (2 * at.Y - 1) * half, depth);
        return Shot.From(position, Place);
    }

    /// <summary>Shows somebody at his place among the others, wherever his steps and blows carry him.</summary>
    void Include(Picture picture, CharacterRenderer body)
    {
        var place = body.transform.Position + body.Aside + (crowd && IsFighting ? crowd!.WayToPlace(body) : default);
        if (body.Object.Get<BossGestures>() is { } giant)
        {
            const float leap = .1f;
            picture.Include(place, Math.Max(Antlers, body.HalfWidth) * body.Stature, 0, Radius * body.Size / 2);
            picture.IncludeTip(place + new Vector3(0, (giant.Crown + leap) * giant.SteadyStature), HornsCeiling);
            return;
        }
        var growth = IsFighting ? 1 : body.Growth; // Who leads comes nearer in the open middle, where there is room.
        var size = body.Size * growth;
        var halfWidth = Math.Max(Radius, body.IsGiant ? body.HalfWidth : 0) * size;
        var tall = Math.Max(Height * size, body.Crown * body.Stature * growth);
        var room = tall + (moment == Moment.LastBlow ? 0 : Headroom);
        picture.Include(place, halfWidth, room, Radius * size / 2);
    }

    static void IncludeFallen(Picture picture, DeathAnimation body)
    {
        picture.Include(body.Bed, RestingPlace.Lying.X * body.Size / 2);
        var looks = body.Character!.characterRenderer;
        var head = body.Character.characterSkill.mountPointsDic[MountPointType.Head].Position;
        var reach = (body.Object.Get<BossGestures>() ? Antlers : Radius + Crowd.Wider(looks)) * body.Size * looks.Growth;
        picture.Include(head + Vector3.Up * ((looks.Crown - Figure.BareCrown) * body.Size), reach);
    }

    /// <summary>The way from the picture of all who have won to that of whoever has struck the last blow.</summary>
    Shot FromVictor(Shot all) =>
        Victor is var first && first ? ShotOf(first!.transform.Position + first.Aside, VictorAt, VictorDistance * first.Stature) - all : default;

    Vector3 ShowAllWinners(Picture picture)
    {
        var (height, depth) = (0f, float.PositiveInfinity);
        foreach (var winner in winners)
        {
            Include(picture, winner.characterRenderer);
            height = Math.Max(height, winner.characterRenderer.Stature);
            depth = Math.Min(depth, picture.See(winner.transform.Position + winner.characterRenderer.Aside).Z);
        }
        var giant = GiantBehind;
        if (giant)
            IncludeBehind(picture, giant!);
        var away = Math.Max(picture.Retreat, WinnersDistance * height - depth);
        // The loser of a duel lies at his side. As far as both stay well in the picture, the winner has its middle.
        const float edge = .2f;
        var shift = winners.Count == 1 && !giant
            ? picture.Across.ShiftTo(picture.See(winners[0].characterRenderer.Standing).X, away, edge) : picture.Across.Shift(away, .5f);
        return picture.From(shift, picture.Upright.Shift(away, 1), away);
    }

    /// <summary>The view goes round until he is in his place. Only the picture's edge can cut through him, as the controls have gone.</summary>
    void IncludeBehind(Picture picture, DeathAnimation giant)
    {
        var overHorns = App.Television ? .08f : .05f;
        var (seen, middle) = (picture.See(giant.Bed + new Vector3(0, giant.Room.Y / 2)), 0f);
        picture.IncludeTip(giant.Bed + new Vector3(0, giant.Room.Y / 2), 1 - overHorns);
        if (App.Television && winners.Count > 1)
            middle = seen.X;
        else
        {
            foreach (var winner in winners)
                middle += picture.See(winner.characterRenderer.Standing).X / winners.Count;
            middle += besideGiant * MathF.Sin(BesideGiant * Maths.ToRadians) * ((giant.Bed - winners[0].characterRenderer.Standing) with { Y = 0 }).Length;
        }
        picture.Across.Include(middle - giant.Room.X / 2, middle + giant.Room.X / 2, seen.Z);
    }
}
