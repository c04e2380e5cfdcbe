namespace Game;

/// <summary>
/// Throws a fighter back a little when it dies, and turns him so that he comes to lie across the picture. He is shown on the
/// court where he lies in nobody's way, and fades early if somebody steps there.
/// </summary>
public class DeathAnimation : Component
{
    const float Duration = .15f, StepsPerSecond = 18;

    /// <summary>The pace, in units per second, at which he gets aside.</summary>
    const float Pace = 18;

    /// <summary>The angles to the view, in degrees, between which the fallen shows his face and not his soles.</summary>
    const float LeastAcross = 60, MostAcross = 115;

    /// <summary>How far behind his feet and above the ground the middle of the fallen lies, for a fighter of size 1.</summary>
    const float Behind = 1.1f, Above = .3f;

    /// <summary>The seconds for which a fall can be seen, whoever is in the way, and how many times faster the body fades then.</summary>
    const float Seen = .7f, Hurry = 3;

    public float timer, time;

    /// <summary>A step, in the fighter's own axes.</summary>
    public Vector3 speed;
    public CharacterControl? Character;

    /// <summary>The same in the world, how far he has still to go aside, and how far he turns meanwhile.</summary>
    Vector3 way, aside;
    float turn;
    bool isInWay;

    protected override void OnEnabled()
    {
        speed = Vector3.Forward * -.4f;
        way = Place.Rotation * speed;
        if (!GameManager.ins.gameModeBase.IsQuiet)
            CameraShake.ShakeAll(2, Vector3.One * .5f, Vector3.One * .5f, .02f, 50, .5f);
    }

    protected override void OnStarted()
    {
        var camera = Camera.Main;
        if (!camera || !Character)
            return;
        var facing = Maths.AngleBetween(camera.Place.Angles.Y, Place.Angles.Y);
        turn = MathF.CopySign(Math.Clamp(MathF.Abs(facing), LeastAcross, MostAcross), facing) - facing;
        if (GameManager.ins.gameModeBase.KeepsFallenInside)
            return;
        var (body, size) = (Character.characterRenderer, RestingPlace.SizeOf(Character));
        var middle = Quaternion.FromAngles(new(0, Place.Angles.Y + turn + body.Turn, 0)) * new Vector3(0, Above, -Behind) * size;
        var stood = Place.Position + body.Aside;
        aside = RestingPlace.WayFrom(stood + way * (StepsPerSecond * Duration) + middle, stood, size, camera);
    }

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < Duration)
            Throw();
        if (!Character)
            return;
        // While he turns, so does the way on which he is shown aside, and it has to be set anew.
        if (timer < Duration || aside != Vector3.Zero)
            GoAside(Character.characterRenderer);
        if (timer > Seen && Character.characterHealth.dropAfterDeath)
            GiveWay(Character);
    }

    void Throw()
    {
        var step = way * (Time.Delta * StepsPerSecond);
        if (Character && GameManager.ins.gameModeBase.KeepsFallenInside)
            Character.agent.Shift(step);
        else
            Place.Position += step;
        Place.Angles += new Vector3(0, turn * Time.Delta / Duration);
    }

    void GoAside(CharacterRenderer body)
    {
        var left = Maths.MoveTowards(aside, Vector3.Zero, Pace * Time.Delta);
        body.Aside += aside - left;
        aside = left;
    }

    void GiveWay(CharacterCom body)
    {
        isInWay |= Camera.Main is var camera && camera
            && RestingPlace.IsTaken(body.characterSkill.mountPointsDic[MountPointType.Body].Position, RestingPlace.SizeOf(body), camera);
        if (isInWay)
            body.characterHealth.FadesAhead += Hurry * Time.Delta;
    }
}
