namespace Game;

/// <summary>From where the caster of a great skill is filmed: <see cref="Sky"/> looks up at him, and <see cref="Eyes"/> sees nothing else until they open.</summary>
public enum GreatAngle { Below, Round, Above, Askew, Sky, Profile, Eyes }

/// <summary>
/// Films the caster of a great skill from near, alone, while all await his blow, and whips back to the whole fight for it. Meanwhile he performs what his look
/// names as "feat". It moves only what is drawn: all who find their places by the view go on as if it rested.
/// </summary>
sealed class GreatView
{
    /// <summary>Real seconds of the way to him, and of the way back with its swing beyond.</summary>
    const float Going = .12f, Returning = .24f;

    /// <summary>The share of the picture's height that he fills at most, and his height as a share of its width, which has to hold his weapon.</summary>
    const float Tall = .66f, Narrow = 1.03f;

    /// <summary>Where his eyes are, from the middle of his skull.</summary>
    static readonly Vector3 eyes = new(0, -.12f, 0);

    /// <summary>How far the view looks down, from how far aside it sees his face, and how much the horizon is tilted, in degrees.</summary>
    readonly record struct Angle(float Pitch, float Side, float Roll = 0)
    {
        public static Angle operator +(Angle one, Angle other) => new(one.Pitch + other.Pitch, one.Side + other.Side, one.Roll + other.Roll);
        public static Angle operator *(Angle one, float part) => new(one.Pitch * part, one.Side * part, one.Roll * part);
    }

    /// <summary>Where it comes to rest, how far from there it comes in, which height of him is in its middle, and how much nearer it is at first.</summary>
    readonly record struct Shot(Angle Goal, Angle Way, float Middle = .5f, float Nearer = 1);

    /// <summary>A great demon towers over the viewer.</summary>
    static readonly Shot towering = new(new(-8, 18), default);

    static Shot Of(GreatAngle angle) => angle switch
    {
        GreatAngle.Round => new(new(8, 20), new(4, -130)),
        GreatAngle.Above => new(new(20, 14), new(34, 10)),
        GreatAngle.Askew => new(new(4, 26, 11), new(0, 24, -22)),
        GreatAngle.Sky => new(new(-9, 22), new(14, 10), .56f),
        GreatAngle.Profile => new(new(2, 38), new(0, 50)),
        GreatAngle.Eyes => new(new(-2, 18, -5), default, .5f, 2.3f),
        _ => new(new(-3, 24), new(-5, 14)),
    };

    readonly Camera camera;
    CharacterRenderer? caster;

    /// <summary>What he performs, and how that is filmed.</summary>
    AnimationClip? feat;
    Shot shot;

    /// <summary>How near the view is, from 0 to 1, and since when it comes or goes.</summary>
    float near, clock;
    bool isComing, isNew;

    /// <summary>Where he looks.</summary>
    Vector3 gaze;
    (Vector3 Focus, float Distance, Quaternion Rotation) last;

    /// <summary>Whether nobody but the caster is seen.</summary>
    public bool IsAlone => near > .5f;

    public GreatView(Camera camera)
    {
        this.camera = camera;
        camera.Filming += Film;
    }

    /// <param name="next">Whose blow all await.</param>
    public void Advance(CharacterRenderer? next)
    {
        const float beyond = 1.4f;
        if (isComing && !ReferenceEquals(next, caster))
        {
            Perform(null);
            (isComing, clock) = (false, 0);
        }
        if (next && !isComing)
        {
            (caster, isComing, isNew, clock) = (next, true, true, 0);
            Choose(next!);
        }
        clock += Time.RealDelta;
        if (isComing)
        {
            Perform(feat);
            Follow();
            near = Math.Max(near, Maths.Step(0, Going, clock));
        }
        else
        {
            // It swings a little beyond the picture in which it then rests.
            var left = 1 - Maths.Clamp01(clock / Returning);
            near = left == 0 ? 0 : left * left * ((beyond + 1) * left - beyond);
        }
    }

    void Choose(CharacterRenderer body)
    {
        (feat, shot) = (null, Of(default));
        if (body.MainRenderer is Figure { Look: var look } && look && look!.Text("feat") is { } name)
            (feat, shot) = (AnimationClip.Find("feat", name), Of(Enum.Parse<GreatAngle>(look.Text("feat", 1)!, ignoreCase: true)));
        if (body.Object.Get<BossGestures>())
            shot = towering;
    }

    void Perform(AnimationClip? clip)
    {
        if (caster && caster!.MainRenderer is Figure figure && figure)
            figure.Perform(clip, clock);
    }

    /// <summary>He may shake his head.</summary>
    void Follow()
    {
        const float steady = .1f;
        if (!caster)
            return;
        var face = HeadOf(caster!).Forward;
        gaze = isNew ? face : Maths.Blend(gaze, face, 1 - MathF.Exp(-Time.RealDelta / steady));
        isNew = false;
    }

    static Place HeadOf(CharacterRenderer body) => body.characterSkill.mountPointsDic[MountPointType.Skull];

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
        const float arriving = .13f, drifting = 9, farthest = 80, belowChin = 12, leaning = .6f;
        const float opening = .36f, leaving = .14f; // When the eyes open, as in the clip feat.draw.
        var giant = body.Object.Get<BossGestures>();
        var height = (giant ? giant!.SteadyStature : body.Stature * body.Growth) * body.Crown;
        var head = HeadOf(body);
        var usual = camera.Place.Angles.Y;
        var looks = Maths.AngleBetween(usual + 180, MathF.Atan2(gaze.X, gaze.Z) / Maths.ToRadians);
        var now = shot.Goal + shot.Way * MathF.Exp(-clock / arriving) + new Angle(0, -drifting * clock);
        // Who looks up isn't seen from under his chin.
        var pitch = giant ? now.Pitch : Math.Max(now.Pitch, MathF.Asin(gaze.Normalized.Y) / Maths.ToRadians - belowChin);
        var nearer = Maths.Blend(shot.Nearer, 1, Maths.Step(opening, opening + leaving, clock));
        var whole = height / (MathF.Min(Tall, Narrow * App.Width / App.Height) * nearer); // What the picture's height shows at him.
        var middle = body.Standing + Vector3.Up * (height * shot.Middle);
        middle += (head.Position - middle) with { Y = 0 } * leaning;
        middle = Maths.Blend(middle, head.ToWorld(eyes), (nearer - 1) / Math.Max(shot.Nearer - 1, .01f));
        return (middle, whole / (2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians)),
            Quaternion.FromAngles(pitch, usual + Math.Clamp(looks + now.Side, -farthest, farthest), -now.Roll));
    }
}
