namespace Game;

/// <summary>From where the caster of a great skill is filmed.</summary>
public enum GreatAngle { Below, Round, Above, Askew }

/// <summary>
/// Films the caster of a great skill from near, alone, while all await his blow, and whips back to the whole fight for it. It moves only what is drawn: all who
/// find their places by the view go on as if it rested.
/// </summary>
sealed class GreatView
{
    /// <summary>Real seconds of the way to him, and of the way back with its swing beyond.</summary>
    const float Going = .12f, Returning = .24f;

    /// <summary>The share of the picture's height that he fills, and that is free below his feet.</summary>
    const float Tall = .66f, Floor = .17f;

    /// <summary>How far the view looks down, from how far aside it sees his face, and how much the horizon is tilted, in degrees.</summary>
    readonly record struct Angle(float Pitch, float Side, float Roll = 0)
    {
        public static Angle operator +(Angle one, Angle other) => new(one.Pitch + other.Pitch, one.Side + other.Side, one.Roll + other.Roll);
        public static Angle operator *(Angle one, float part) => new(one.Pitch * part, one.Side * part, one.Roll * part);
    }

    /// <summary>A great demon towers over the viewer.</summary>
    static readonly Angle Towering = new(-8, 18);

    /// <summary>Where it comes to rest, and how far from there it comes in.</summary>
    static (Angle Goal, Angle Way) Of(GreatAngle angle) => angle switch
    {
        GreatAngle.Round => (new(8, 20), new(4, -130)),
        GreatAngle.Above => (new(16, 14), new(34, 10)),
        GreatAngle.Askew => (new(6, 26, 9), new(0, 24, -22)),
        _ => (new(3, 24), new(-5, 14)),
    };

    readonly Camera camera;
    CharacterRenderer? caster;
    GreatAngle angle;

    /// <summary>How near the view is, from 0 to 1, and since when it comes or goes.</summary>
    float near, clock;
    bool isComing, isNew;

    /// <summary>Where he looks, and to which side of the usual view he did at first.</summary>
    Vector3 gaze;
    float side;
    (Vector3 Focus, float Distance, Quaternion Rotation) last;

    /// <summary>Whether nobody but the caster is seen.</summary>
    public bool IsAlone => near > .5f;

    public GreatView(Camera camera)
    {
        this.camera = camera;
        camera.Filming += Film;
    }

    /// <param name="next">Whose blow all await.</param>
    public void Advance(CharacterRenderer? next, GreatAngle from)
    {
        const float beyond = 1.4f;
        if (next && !(isComing && ReferenceEquals(next, caster)))
            (caster, angle, isComing, isNew, clock) = (next, from, true, true, 0);
        else if (!next && isComing)
            (isComing, clock) = (false, 0);
        clock += Time.RealDelta;
        if (isComing)
            near = Math.Max(near, Maths.Step(0, Going, clock));
        else
        {
            // It swings a little beyond the picture in which it then rests.
            var left = 1 - Maths.Clamp01(clock / Returning);
            near = left == 0 ? 0 : left * left * ((beyond + 1) * left - beyond);
        }
    }

    /// <summary>He stays in the picture all the way.</summary>
    void Film(Camera camera)
    {
        if (near == 0)
            return;
        if (isComing && caster)
            last = Near(caster!);
        var place = camera.Place;
        var away = Vector3.Dot(last.Focus - place.Position, place.Forward);
        var focus = Maths.BlendFree(place.Position + place.Forward * away, last.Focus, near);
        place.Rotation = Maths.BlendRound(place.Rotation, last.Rotation, near);
        place.Position = focus - place.Forward * Maths.BlendFree(away, last.Distance, near);
    }

    (Vector3 Focus, float Distance, Quaternion Rotation) Near(CharacterRenderer body)
    {
        const float arriving = .13f, drifting = 9, steady = .15f, farthest = 80, belowChin = 10;
        var giant = body.Object.Get<BossGestures>();
        var height = (giant ? giant!.SteadyStature : body.Stature * body.Growth) * body.Crown;
        var face = body.characterSkill.mountPointsDic[MountPointType.Skull].Forward;
        var usual = camera.Place.Angles.Y;
        gaze = isNew ? face : Maths.Blend(gaze, face, 1 - MathF.Exp(-Time.RealDelta / steady)); // He may shake his head.
        var looks = Maths.AngleBetween(usual + 180, MathF.Atan2(gaze.X, gaze.Z) / Maths.ToRadians);
        if (isNew)
            (isNew, side) = (false, MathF.CopySign(1, looks));
        var (goal, way) = giant ? (Towering, default) : Of(angle);
        var now = goal + way * MathF.Exp(-clock / arriving) + new Angle(0, -drifting * clock);
        // Who looks up, at a giant or at the usual view, isn't seen from under his chin.
        var pitch = giant ? now.Pitch : Math.Max(now.Pitch, MathF.Asin(gaze.Normalized.Y) / Maths.ToRadians - belowChin);
        var whole = height / Tall; // What the picture's height shows at him.
        return (body.Standing + Vector3.Up * (whole * (.5f - Floor)), whole / (2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians)),
            Quaternion.FromAngles(pitch, usual + Math.Clamp(looks - side * now.Side, -farthest, farthest), side * now.Roll));
    }
}
