namespace Game;

/// <summary>
/// Keeps every fighter in the part of the picture that the controls leave free, by shifting the camera and pulling it back no
/// more than needed, and eases the jumps of the follow camera. It stands after <see cref="QarnCamera"/> on the same object and
/// gives that camera its own pose back before each frame.
/// </summary>
public class FightFraming : Component
{
    /// <summary>The free part, in shares of the picture from its left and lower edge.</summary>
    public float Left = .03f;
    public float Right = .97f;
    public float Bottom = .25f;
    public float Top = .75f;

    /// <summary>Seconds that the view lags behind.</summary>
    public float Lag = .22f;

    /// <summary>The room that a fighter of normal size needs to each side of its middle, and over its head for the bar.</summary>
    const float Radius = .7f, Headroom = .35f;

    Camera cam = null!;
    Vector3 ownPosition;
    Quaternion ownRotation;
    Vector3 shownPosition;
    bool isFraming;

    // The view is eased as the point on the ground that it looks at, so that it stays on the heroes while it turns.
    Vector3 focus, focusSpeed;
    float distance, distanceSpeed;
    float pitch, pitchSpeed;

    protected override void OnCreated() => cam = Object.Get<Camera>()!;

    protected override void OnFrame()
    {
        if (!isFraming)
            return;
        if (Place.Position == shownPosition)
            Place.Position = ownPosition;
        Place.Rotation = ownRotation;
    }

    protected override void OnLateFrame()
    {
        var wasFraming = isFraming;
        isFraming = cam.Active && (QarnCamera.Instance.Target || ArenaSpawn.Ins) && Place.Forward.Y < -.1f && !IsScripted;
        if (!isFraming)
            return;
        ownPosition = Place.Position;
        ownRotation = Place.Rotation;

        var wanted = ownPosition + ownRotation * Correction();
        var wantedDistance = wanted.Y / -Place.Forward.Y;
        var wantedFocus = wanted + Place.Forward * wantedDistance;
        var angles = Place.Angles;
        if (wasFraming)
        {
            focus = Maths.Smooth(focus, wantedFocus, ref focusSpeed, Lag);
            // Closing in is slower than making room, or the view would pump with every step of a fighter.
            distance = Maths.Smooth(distance, wantedDistance, ref distanceSpeed, wantedDistance > distance ? Lag : Lag * 5);
            pitch = Maths.SmoothAngle(pitch, angles.X, ref pitchSpeed, Lag * 2);
        }
        else
        {
            focus = wantedFocus;
            distance = wantedDistance;
            pitch = angles.X;
        }
        Place.Angles = angles with { X = pitch };
        Place.Position = focus - Place.Forward * distance;
        shownPosition = Place.Position;
    }

    static bool IsScripted => GameModeCampaignCamera.Ins && GameModeCampaignCamera.Ins.disableFollowHeroGroup;

    /// <summary>The smallest move along the camera's own axes that brings everybody into the free part.</summary>
    Vector3 Correction()
    {
        var half = MathF.Tan(cam.FieldOfView / 2 * Maths.ToRadians);
        var across = new Axis(Left, Right, half * App.Width / App.Height);
        var upright = new Axis(Bottom, Top, half);
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
            {
                if (!fighter || !fighter.Object.Active || !fighter.characterHealth.isAlive || !fighter.characterHealth.hud)
                    continue;
                var head = fighter.characterHealth.hud.target;
                var radius = Radius * head.WorldScale.Y;
                var foot = Place.DirectionToLocal(fighter.transform.Position - ownPosition);
                var top = Place.DirectionToLocal(head.Position - ownPosition);
                across.Include(foot.X - radius, foot.X + radius, top.Z);
                upright.Include(foot.Y - radius / 2, foot.Y, foot.Z);
                upright.Include(top.Y, top.Y + Headroom, top.Z);
            }
        var back = Math.Max(across.Retreat, upright.Retreat);
        return new(across.Shift(back), upright.Shift(back), -back);
    }

    /// <summary>One axis of the picture. Its two edges are slopes from the camera; it notes how far fighters reach beyond them.</summary>
    struct Axis(float from, float to, float halfSlope)
    {
        readonly float low = (2 * from - 1) * halfSlope;
        readonly float high = (2 * to - 1) * halfSlope;
        float leastShift = float.NegativeInfinity;
        float mostShift = float.PositiveInfinity;

        public void Include(float min, float max, float depth)
        {
            leastShift = Math.Max(leastShift, max - high * depth);
            mostShift = Math.Min(mostShift, min - low * depth);
        }

        public readonly float Retreat => Math.Max(0, (leastShift - mostShift) / (high - low));

        public readonly float Shift(float back) => Math.Min(Math.Max(0, leastShift - high * back), mostShift - low * back);
    }
}
