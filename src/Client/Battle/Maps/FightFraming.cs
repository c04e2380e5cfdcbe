namespace Game;

/// <summary>
/// Keeps every fighter in the part of the picture that the controls leave free, as large as they fit, and eases the jumps of the
/// follow camera. It stands after <see cref="QarnCamera"/> on the same object and gives that camera its own pose back before each
/// frame.
/// </summary>
public class FightFraming : Component
{
    /// <summary>The free part, in shares of the picture from its left and lower edge.</summary>
    public float Left = .03f;
    public float Right = .97f;
    public float Bottom = .25f;
    public float Top = .75f;

    /// <summary>How near the view may come when all stand close together, as a share of its usual distance.</summary>
    public float Nearest = 1;

    /// <summary>The view's pitch; 0 keeps that of the follow camera.</summary>
    public float Pitch;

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
        if (Pitch > 0)
            Place.Angles = Place.Angles with { X = Pitch };

        var wanted = ownPosition + Place.Rotation * Correction();
        var wantedDistance = wanted.Y / -Place.Forward.Y;
        var wantedFocus = wanted + Place.Forward * wantedDistance;
        var angles = Place.Angles;
        if (wasFraming)
        {
            focus = Maths.Smooth(focus, wantedFocus, ref focusSpeed, Lag);
            // Closing in is slower than making room, or the view would pump with every step of a fighter.
            distance = Maths.Smooth(distance, wantedDistance, ref distanceSpeed, wantedDistance > distance ? Lag : Lag * 4);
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

    /// <summary>The move along the camera's own axes that brings everybody into the middle of the free part.</summary>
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
        if (across.IsEmpty)
            return Vector3.Zero;
        var usual = ownPosition.Y / -Place.Forward.Y;
        var back = Math.Max(Math.Max(across.Retreat, upright.Retreat), usual * (Nearest - 1));
        return new(across.Shift(back), upright.Shift(back), -back);
    }

    /// <summary>One axis of the picture. The edges of its free part are slopes from the camera; it notes how far fighters are from them.</summary>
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

        public readonly bool IsEmpty => float.IsInfinity(leastShift);

        /// <summary>How far the camera has to go back until all fit; below 0, how much nearer it could come.</summary>
        public readonly float Retreat => (leastShift - mostShift) / (high - low);

        public readonly float Shift(float back) => (leastShift - high * back + mostShift - low * back) / 2;
    }
}
