namespace Game;

/// <summary>
/// What a great demon brings down on those whom he strikes hard, such as an arm or a stone: his look tells what. It hangs over them with its shadow, and those
/// beside them duck before it falls.
/// </summary>
sealed class BossLimbs(CharacterRenderer looks)
{
    /// <summary>Seconds in which a limb rises and falls, for which it lies where it has struck, and in which it draws back.</summary>
    const float Rising = .35f, Falling = .16f, Lying = .3f, Leaving = .25f;

    /// <summary>Seconds before its fall at which it reaches over him, and how far it has risen until then.</summary>
    const float Reaching = .5f, Poised = .35f;

    /// <summary>Seconds before its fall at which others duck, and how near to it they do.</summary>
    const float Warned = .3f, Near = 2.4f;

    static readonly SceneObject? template = UResources.Load<SceneObject>("effect/limb");
    readonly List<Blow> blows = [];

    sealed record Blow(CharacterRenderer Victim, SceneObject Shown, Limb Limb, float Later)
    {
        public double LandsAt = double.PositiveInfinity;
        public bool HasStruck, HasWarned, IsOver;

        /// <summary>The side of the demon on which it grows out of his back, as the viewer sees it.</summary>
        public float Side;
    }

    /// <summary>Raises one over each of these.</summary>
    /// <param name="later">How many seconds after the demon's blow it reaches somebody.</param>
    public void Raise(IEnumerable<CharacterRenderer> victims, Func<CharacterRenderer, float> later)
    {
        const float clearly = .8f;
        Withdraw();
        if (!template || !GameManager.ins.IsShow || looks.MainRenderer is not Figure figure)
            return;
        foreach (var victim in victims)
        {
            var shown = Pool.SpawnEffect(template!, victim.Standing);
            var limb = shown.GetBelow<Limb>()!;
            limb.Show(figure.Look!);
            (limb.Raised, limb.Fallen) = (0, 0);
            var aside = Vector3.Dot(victim.WayFrom(looks), ToRight);
            blows.Add(new(victim, shown, limb, later(victim)) { Side = MathF.Abs(aside) > clearly ? MathF.Sign(aside) : blows.Count % 2 * 2 - 1 });
        }
    }

    static Vector3 ToRight => Camera.Main is var camera && camera ? camera.Place.Right : Vector3.Right;

    /// <summary>Lets those that have not struck go back.</summary>
    public void Withdraw()
    {
        foreach (var blow in blows)
            blow.IsOver |= !blow.HasStruck;
    }

    /// <summary>They are gone at once with the demon.</summary>
    public void End()
    {
        foreach (var blow in blows)
            Pool.DespawnEffect(blow.Shown);
        blows.Clear();
    }

    /// <summary>From now on, nothing keeps them from coming down.</summary>
    public void Strike()
    {
        foreach (var blow in blows)
            if (!blow.HasStruck)
                (blow.HasStruck, blow.LandsAt) = (true, Time.Now + blow.Later);
    }

    /// <param name="untilBlow">The seconds until the demon strikes.</param>
    /// <param name="opponents">All who may duck.</param>
    public void Advance(float untilBlow, IEnumerable<CharacterRenderer> opponents)
    {
        var makesWay = HighLightCamera.IsTaken && !HighLightCamera.Shows(looks);
        for (var i = blows.Count - 1; i >= 0; i--)
        {
            var (blow, limb) = (blows[i], blows[i].Limb);
            if (!blow.HasStruck)
                blow.LandsAt = Time.Now + untilBlow + blow.Later;
            var left = (float)(blow.LandsAt - Time.Now);
            blow.IsOver |= left < -Lying || makesWay;
            Grow(limb, blow.Side);
            if (blow.IsOver)
            {
                limb.Raised -= Time.RealDelta / Leaving; // Time may almost stand still for somebody's great skill.
                limb.Fallen = Math.Min(limb.Fallen, limb.Raised);
                if (limb.Raised > 0)
                    continue;
                blows.RemoveAt(i);
                Pool.DespawnEffect(blow.Shown);
                continue;
            }
            if (left > 0 && blow.Victim)
                blow.Shown.Place.Position = limb.To = blow.Victim.Standing;
            limb.Fallen = Maths.Clamp01(1 - left / Falling);
            limb.Raised = Math.Max(Maths.MoveTowards(limb.Raised, left < Reaching ? 1 : Poised, Time.Delta / Rising), limb.Fallen);
            if (blow.HasWarned || left > Warned)
                continue;
            blow.HasWarned = true;
            foreach (var opponent in opponents)
                if (Vector3.Distance(opponent.Standing, limb.To) < Near)
                    opponent.Duck();
        }
    }

    /// <summary>It grows out of his back and reaches round him, so that it doesn't hide his face.</summary>
    void Grow(Limb limb, float side)
    {
        const float high = .75f, aside = .3f, behind = .3f, outwards = 1.1f;
        var (right, size) = (ToRight * side, looks.Stature * looks.Growth);
        limb.From = looks.Standing + (Vector3.Up * high + right * aside + Vector3.Cross(ToRight, Vector3.Up) * behind) * size;
        limb.Out = (Vector3.Up + right * outwards).Normalized;
    }
}
