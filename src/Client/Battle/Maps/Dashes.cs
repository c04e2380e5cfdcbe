namespace Game;

/// <summary>
/// Shows who strikes the <see cref="LeadingBlow"/> from near right beside whom he strikes, and lets him spring back when it is over. All others take him to be
/// at his place meanwhile, so that nobody makes room for him.
/// </summary>
sealed class Dashes(Crowd crowd)
{
    /// <summary>The share of the way that is left after a real second is e to minus this, there and back, and back for somebody's great skill.</summary>
    const float Going = 24, Returning = 13, ForGreatSkill = 40;

    readonly List<Dash> all = [];

    sealed class Dash(CharacterRenderer body)
    {
        public readonly CharacterRenderer Body = body;
        public CharacterRenderer? Target;

        /// <summary>Where he stands beside the other, and how far he has come.</summary>
        public Vector3 Beside, Way;

        public bool Goes => Target && LeadingBlow.IsStruckBy(Body) && Body.characterHealth.isAlive && !HighLightCamera.IsTaken;
    }

    /// <returns>Whether he is beside the other or on his way there. Nobody leaps into a crowd.</returns>
    public bool Start(CharacterRenderer body, CharacterRenderer target, Camera camera)
    {
        var dash = all.Find(one => ReferenceEquals(one.Body, body));
        if (dash is { Goes: true } && dash.Target == target)
            return true;
        if (SpotBeside(body, target, camera) is not { } beside)
            return false;
        if (dash is null)
            all.Add(dash = new(body));
        (dash.Target, dash.Beside) = (target, beside);
        return true;
    }

    /// <summary>The way from somebody to the spot beside him where a striker and he are both seen whole and nobody else stands.</summary>
    Vector3? SpotBeside(CharacterRenderer body, CharacterRenderer target, Camera camera)
    {
        // Half the way between two whose weapon and body meet while both faces are seen, and half that between others, for a stature of 1.
        const int step = 30;
        const float upright = .35f, lowest = .3f, small = 3;
        var (near, room) = (new Vector2(.44f, .58f), new Vector2(1 / .43f, 1 / .54f));
        // Duellists are seen alone and larger, with air between their heads.
        if (GameModeGlory.Ins is { })
            near.X = .54f + (Crowd.Wider(body) + Crowd.Wider(target)) / 2;
        // In the flat view of a wide picture, who stands before or behind another would hide him or be hidden.
        var steepest = App.Television ? 30 : 60;
        var rise = Math.Max(-camera.Place.Forward.Y, lowest);
        var (from, to) = (Seen(Home(body)), Seen(Foot(target)));
        var (size, best, least) = (body.Stature + target.Stature, (Vector3?)null, float.PositiveInfinity);
        for (var degrees = -steepest; degrees <= steepest; degrees += step)
            for (var side = -1; side <= 1; side += 2)
            {
                var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
                var way = new Vector2(cos * side, sin) * near * size;
                var hidden = Math.Max(0, sin * (target.Stature - body.Stature)); // A child would vanish behind a grown-up.
                var effort = (to + way - from).Length + upright * size * MathF.Abs(sin) + small * hidden;
                if (effort < least && IsFree(to + way))
                    (best, least) = (crowd.InWorld(way with { Y = way.Y / rise }), effort);
            }
        return best;

        bool IsFree(Vector2 at)
        {
            var ground = at with { Y = at.Y / rise };
            if (!crowd.IsOpen(ground, new(body, ground, ground, ground, default)))
                return false;
            foreach (var fighter in CharacterManager.Fighters)
                if (fighter.characterRenderer is var other && other != body && other != target && (Stands(other.Standing) || other.Dashed != default && Stands(Home(other))))
                    return false;
            return true;

            bool Stands(Vector3 where) => ((Seen(where) - at) * room).Length < body.Stature * 2;
        }

        Vector2 Seen(Vector3 where) => crowd.OnGround(where) is var at ? at with { Y = at.Y * rise } : default;
    }

    static Vector3 Home(CharacterRenderer body) => body.transform.Position + body.Aside;

    /// <summary>Where his own swing or a blow has carried somebody from there. A dash of his own doesn't count, because it ends now.</summary>
    static Vector3 Foot(CharacterRenderer body) => body.Standing - body.Dashed;

    /// <summary>Shows all at their places, so that nothing takes another spot for that.</summary>
    public void Undo()
    {
        foreach (var dash in all)
            dash.Body.Dashed = default;
    }

    public void Take(float seconds)
    {
        const float noticed = .02f;
        for (var i = all.Count - 1; i >= 0; i--)
        {
            var dash = all[i];
            var (goes, body) = (dash.Goes, dash.Body);
            // The steps of his swing have no part in it: his feet stay where the weapon meets the other.
            var wanted = goes ? (Foot(dash.Target!) + dash.Beside - body.Standing) with { Y = 0 } : default;
            dash.Way = Maths.Blend(dash.Way, wanted, 1 - MathF.Exp(-(goes ? Going : HighLightCamera.IsTaken ? ForGreatSkill : Returning) * seconds));
            if (body && (goes || dash.Way.Length > noticed))
                body.Dashed = dash.Way;
            else
                all.RemoveAt(i);
        }
    }
}
