namespace Game;

/// <summary>What a great demon's blows do to the ground and to his opponents: it glows where he will land, and there it breaks and hurls them off.</summary>
sealed class BossLanding
{
    /// <summary>How fast the ground carries a great blow to everybody, and the seconds for which what he throws flies.</summary>
    const float Running = 40, Shot = .3f;

    readonly BossGestures demon;
    readonly CharacterRenderer looks;
    readonly Dictionary<BossMove, SceneObject?> effects;

    readonly BossLimbs limbs;
    BossMove? announced;

    /// <summary>What glows where he will land, and how far it has spread, from 0 to 1.</summary>
    readonly SceneObject? glow;
    float spread;

    /// <summary>Those whom his blow has still to reach, and when it does.</summary>
    readonly List<(CharacterRenderer Body, double At, BossMove Move)> reached = [];

    public BossLanding(BossGestures demon)
    {
        (this.demon, looks) = (demon, demon.characterRenderer);
        effects = BossMove.All.ToDictionary(static move => move, move => move.Effect is { } effect ? looks.Own(effect) : null);
        limbs = new(looks);
        glow = looks.Own("warning") is var warning && warning ? warning.Clone(looks.Shown) : null;
        Warn(null);
    }

    CharacterRenderer? Victim => demon.characterAttack.attackTarget is var victim && victim ? victim.characterRenderer : null;

    /// <summary>
    /// Lets the ground glow where he will land, the farther the nearer it is, or only under the one at whom he aims a blow, and raises what will strike there.
    /// </summary>
    /// <param name="untilBlow">The seconds until then.</param>
    public void Warn(BossMove? move, float untilBlow = float.PositiveInfinity)
    {
        const float least = .35f, seconds = .7f, underVictim = .3f;
        if (move != announced)
        {
            announced = move;
            if (move is { Reaches: true })
                limbs.Raise(!move.IsAtOne ? Opponents : Victim is var aim && aim ? [aim!] : [], body => Later(body, move));
            else
                limbs.Withdraw();
        }
        limbs.Advance(untilBlow, Opponents);
        if (!glow)
            return;
        glow.Active = move is { };
        if (glow.Active)
            SkillBaseAssist.BringForward(glow); // The blows of others would make it recede each time.
        spread = move is { } ? Math.Min(spread + Time.Delta / seconds, 1) : 0;
        var victim = move is { IsAtOne: true } ? Victim : null;
        glow.Place.LocalScale = Vector3.One * (victim ? underVictim : least + (1 - least) * spread);
        glow.Place.Position = (victim ? victim!.Standing : looks.Standing + ToLanding) with { Y = looks.Shown!.Position.Y };
    }

    Vector3 ToLanding => Camera.Main is var camera && camera
        ? camera.Place.Right * demon.WayToLanding.X + Vector3.Cross(camera.Place.Right, Vector3.Up) * demon.WayToLanding.Y : default;

    public void End()
    {
        limbs.End();
        Warn(null);
    }

    /// <summary>How many seconds after his blow it reaches somebody: the ground carries it, or what he throws flies.</summary>
    float Later(CharacterRenderer body, BossMove move) => !move.IsAtOne ? body.WayFrom(looks).Length / Running : looks.Shoots ? Shot : 0;

    public void Land(BossMove move)
    {
        limbs.Strike();
        if (!move.IsAtOne)
            Break(move, looks.Standing);
        foreach (var body in !move.IsAtOne ? Opponents : Victim is var victim && victim ? [victim!] : [])
            reached.Add((body, Time.Now + Later(body, move), move));
    }

    /// <summary>Hurls off whom his blow reaches now.</summary>
    public void Advance()
    {
        for (var i = reached.Count - 1; i >= 0; i--)
        {
            var (body, at, move) = reached[i];
            if (Time.Now < at)
                continue;
            reached.RemoveAt(i);
            if (body && body.characterHealth.isAlive)
                Hurl(body, move);
        }
    }

    /// <summary>The ground breaks. What grows out of it stands behind and beside the fighters.</summary>
    public void Break(BossMove move, Vector3 at)
    {
        const float light = .45f;
        Spawn(effects[move], at, FromViewer);
        if (GameManager.ins.IsShow)
            CharacterRenderer.ShakeView(move.IsAtOne ? light : 1);
    }

    static void Spawn(SceneObject? effect, Vector3 at, Quaternion turned)
    {
        if (effect && GameManager.ins.IsShow)
            SkillBaseAssist.BringForward(Pool.SpawnEffect(effect, at, turned));
    }

    static Quaternion FromViewer => Camera.Main is var camera && camera ? Quaternion.Looking(Vector3.Cross(camera.Place.Right, Vector3.Up)) : Quaternion.Identity;

    IEnumerable<CharacterRenderer> Opponents => CharacterManager.allCharacters.Where(side => side.Key != demon.characterState.union)
        .SelectMany(static side => side.Value).Where(static fighter => fighter && fighter.characterHealth.isAlive).Select(static fighter => fighter.characterRenderer);

    /// <summary>A stroke leads from the demon's hand to where it meets somebody. What he throws bursts by itself.</summary>
    void Strike(CharacterRenderer body)
    {
        if (looks.Shoots || looks.MainRenderer!.Object.Get<BlowWave>() is not { } stroke)
            return;
        stroke.Land(body.characterSkill.mountPointsDic[MountPointType.Body], body.FlankTowards(looks), isThrown: false, body.Stature);
        CharacterRenderer.Shine(body.Standing + body.FlankTowards(looks) * 2, ((Figure)looks.MainRenderer).StrokeColor);
    }

    /// <summary>The direction in which somebody flies. A high picture has room for that only in its depth.</summary>
    Vector3 AwayInPicture(CharacterRenderer body)
    {
        const float aside = .75f;
        var (way, camera) = (body.WayFrom(looks).Normalized, Camera.Main);
        return App.Television || !camera ? way : way - camera!.Place.Right * (Vector3.Dot(way, camera.Place.Right) * aside);
    }

    /// <summary>He is thrown up and back, and comes back to his place.</summary>
    void Hurl(CharacterRenderer body, BossMove move)
    {
        const float force = .9f, driven = .6f, stays = .5f, seconds = .5f, height = .5f, pain = .7f;
        if (HighLightCamera.IsTaken && !HighLightCamera.Shows(looks)) // A great skill is seen without other blows.
            return;
        if (move == BossMove.Swat) // His pain shows with his number.
        {
            Strike(body);
            return;
        }
        if (move.Reaches)
            Break(BossMove.Lunge, body.Standing with { Y = body.transform.Position.Y });
        body.LetGo();
        if (!move.IsAtOne && !HighLightCamera.Shows(looks)) // What he conjures there bursts on everybody by itself.
            looks.BurstBehind(body);
        var way = AwayInPicture(body);
        body.ThrowBack(way, force, stays);
        body.Shove(way * driven);
        body.LeapUp(seconds, height);
        body.Feel("hurt", pain);
    }
}
