namespace Game;

/// <summary>Shows the pictures that a script composes. Until the first one, <see cref="FightFraming"/> on the same object follows the fight.</summary>
public class FilmCamera : Singleton<FilmCamera>
{
    /// <summary>How far the view comes nearer after a cut, so that no picture stands still, and in how many seconds.</summary>
    const float Nearing = 1, NearingTime = 7;

    /// <summary>The share of the picture that stays free at its sides and below.</summary>
    const float Margin = .03f;

    /// <summary>Where a picture that doesn't fill the height stands, from the upper edge (0) to the lower one (1). Sky is worth more than floor.</summary>
    const float Lowered = .8f;

    /// <summary>The picture's upper edge, below the buttons.</summary>
    public float Top = 1;

    Camera cam = null!;
    FightFraming framing = null!;
    Crowd crowd = null!;

    Vector3[] shown = [];
    Vector3 from, to;
    float fromPitch, toPitch, passed, seconds;

    protected override void OnCreated()
    {
        base.OnCreated();
        cam = Object.Get<Camera>()!;
        framing = Object.Get<FightFraming>()!;
        crowd = Object.Get<Crowd>()!;
    }

    bool IsFilming => !framing.Active;

    /// <summary>Cuts to a picture of these places, as large as all of them fit.</summary>
    /// <param name="pitch">How far the view looks down, in degrees.</param>
    public void Show(float pitch, params Vector3[] places)
    {
        Turn(pitch, places);
        Place.Position = from = to - Place.Forward * Nearing; // Words that begin in this frame move the picture from here.
        (fromPitch, passed, seconds) = (pitch, 0, NearingTime);
    }

    /// <summary>The same in one movement from the last picture.</summary>
    public void Glide(float time, float pitch, params Vector3[] places)
    {
        var (position, angles) = (Place.Position, Place.Angles);
        Turn(pitch, places);
        (from, fromPitch, passed, seconds) = (position, angles.X, 0, time);
        (Place.Position, Place.Angles) = (position, angles);
    }

    void Turn(float pitch, Vector3[] places)
    {
        framing.Active = crowd.Active = false;
        Place.Angles = new(pitch, 0, 0);
        (shown, toPitch) = (places, pitch);
        to = Fit(0);
    }

    /// <summary>Moves the picture up, or farther away, until words have room below it, or back to where it was.</summary>
    /// <param name="height">Their share of the picture's height, or 0.</param>
    public void MakeRoom(float height, float time)
    {
        Place.Angles = new(toPitch, 0, 0);
        (from, to, fromPitch) = (Place.Position, Fit(height), toPitch);
        (passed, seconds) = (0, time);
    }

    /// <summary>From where all places are seen.</summary>
    Vector3 Fit(float bottom)
    {
        var picture = new Picture(cam, default, new(Margin, 1 - Margin), new(Math.Max(bottom, Margin), Top));
        foreach (var place in shown)
            picture.Include(place);
        return picture.Fit(picture.Retreat, Lowered);
    }

    /// <summary>Shows a fighter exactly where a picture wants him.</summary>
    public void Put(CharacterCom fighter, Vector3 place, Quaternion rotation)
    {
        (fighter.transform.Position, fighter.transform.Rotation) = (place, rotation);
        (fighter.characterRenderer.Aside, fighter.characterRenderer.Turn) = (Vector3.Zero, 0);
    }

    protected override void OnLateFrame()
    {
        if (!IsFilming)
            return;
        passed = Math.Min(passed + Time.RealDelta, seconds);
        var share = Maths.Step(0, seconds, passed);
        Place.Position = Maths.Blend(from, to, share);
        Place.Angles = new(Maths.Blend(fromPitch, toPitch, share), 0, 0);
    }
}
