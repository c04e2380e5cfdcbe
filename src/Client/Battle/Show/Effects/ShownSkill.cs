namespace Game;

/// <summary>How a skill is seen: beside its place for the rules, where its user or target is, and with what bursts on those whom it meets.</summary>
sealed class ShownSkill(SkillBase skill)
{
    const float LargestBlow = 1.6f;

    Vector3 beside;
    Quaternion turned = Quaternion.Identity;

    /// <summary>Where what strikes ahead begins, for the rules and as it is seen, and in which direction one sees it go.</summary>
    (Vector3 Start, Vector3 Seen, Vector3 Ahead)? course;

    Place Place => skill.Place;
    SkillInfo Use => skill.skillInfo;

    /// <summary>Where it is seen.</summary>
    public Vector3 At => Place.Position + Place.Rotation * beside;

    public void Begin()
    {
        course = CourseAhead();
        StayBeside();
    }

    /// <summary>How large its user's blows are drawn: as large as he is, but not so large that they hide whom they strike.</summary>
    float BlowSize => Use.user is var user && user && user.characterRenderer.MainRenderer
        ? Math.Min(user.characterRenderer.Stature / CharacterRenderer.FightSize, LargestBlow) : 1;

    /// <summary>Shows what has just been sent out.</summary>
    /// <param name="template">Its flight has its usual size there.</param>
    public void SendOut(SkillBase template)
    {
        if (skill.flight)
            ShowFlight(template.flight!.Place.LocalScale);
        if (Use.marked is { } || FightShow.instance is { } show && show.Leads(Use.user)) // The player looks for what he has aimed.
            ShownEffect.BringForward(skill.Object);
    }

    /// <summary>What flies is as large as its user's blows, but small if it will only glance off.</summary>
    void ShowFlight(Vector3 scale)
    {
        const float harmless = .45f, usual = .7f;
        var flight = skill.flight!;
        flight.Active = !skill.hitInAura || !(Use.user && Use.user.characterRenderer.HidesShots);
        flight.Place.LocalScale = scale * (skill.WillGlanceOff ? harmless : usual * BlowSize);
        if (!Use.user || Use.user.characterRenderer.MainRenderer is not Figure { Look: var look } figure || !look)
            return;
        var color = figure.Strokes ?? (skill.hitInAura ? look.Strokes : null);
        if (flight.GetBelow<Trail>() is var trail && trail)
            trail.Tint = color;
        if (skill.hitInAura)
            ShownEffect.Paint(flight, color!.Value);
    }

    /// <summary>Null for what doesn't strike ahead from its user.</summary>
    (Vector3, Vector3, Vector3)? CourseAhead() => skill.runeInfo.runeType is SkillRuneType.Line or SkillRuneType.Sector && Use.user
        ? (Place.Position, SeenGround.ToSeen(Place.Position, Use.user), SeenGround.ToSeen(Place.Position, Place.Forward)) : null;

    public void Follow()
    {
        if (course is { })
            StayBeside();
    }

    /// <summary>Shows the skill where its user or target is seen now.</summary>
    public void StayBeside()
    {
        if (course is var (start, from, ahead))
        {
            Move(Place.DirectionToLocal(from + ahead * (Place.Position - start).Length - Place.Position), Quaternion.Inverse(Place.Rotation) * Quaternion.Looking(ahead));
            return;
        }
        Move(Place.DirectionToLocal(Aside), Quaternion.Identity);
    }

    /// <summary>
    /// The way from the place of the skill to where its user or target is seen. The blows of demons fall where the ground was marked before.
    /// </summary>
    Vector3 Aside => skill.skillSpawnInfo.pos == SkillSpawnType.MountPoint && Use.skillMountPoint is var start && start && SkillBase.IsOfBody(start, out _)
        ? start.Position - Place.Position : Beside;

    Vector3 Beside
    {
        get
        {
            var (from, runes) = (skill.skillSpawnInfo.pos, skill.runeInfo);
            if (from == SkillSpawnType.BuildIn && Use.marked is { } marked && Use.target)
                return (SeenGround.ToSeen(Use.target.transform.Position, Use.target) + marked - Place.Position) with { Y = 0 };
            var at = Use.skillMountPoint is var point && point ? point.Object.Get<CharacterCom>() : null;
            var isEnemy = Use.user && Use.user.Object.Get<Enemy>();
            var whose = from switch
            {
                _ when isEnemy && runes is { ShowPreWarn: true, runeType: not SkillRuneType.None } => RunePreWarnBase.WhomItConcerns(runes.runeType, Use.user!),
                SkillSpawnType.MountPoint => at,
                _ when isEnemy => null,
                SkillSpawnType.User => Use.user,
                _ => Use.target,
            };
            return SeenGround.ToSeen(Place.Position, whose) - Place.Position;
        }
    }

    /// <summary>What is only seen of the skill begins where its user is seen.</summary>
    public void TakeAlong(Place part) => part.Position += (At - Place.Position) with { Y = 0 };

    /// <summary>Moves what is seen of the skill. Whom it reaches is measured from its place.</summary>
    void Move(Vector3 way, Quaternion turn)
    {
        var more = turn * Quaternion.Inverse(turned);
        for (var i = 0; i < Place.ChildCount; i++)
        {
            var child = Place.Child(i);
            (child.LocalPosition, child.LocalRotation) = (way + more * (child.LocalPosition - beside), more * child.LocalRotation);
        }
        (beside, turned) = (way, turn);
    }

    /// <summary>Shows its hit effect where the skill itself is seen. One that strikes has to hurt somebody.</summary>
    public void ShowHit()
    {
        var isSeen = skill.affectUnionType != AffectUnionType.Enemy;
        foreach (var reached in skill.CharacterAffected)
            isSeen = isSeen || IsSeenHurt(reached);
        if (isSeen)
            ShowHit(At);
    }

    /// <summary>
    /// Whether one sees that a hit hurts him. Nothing bursts on all others, whose faces stay calm: it would outshine the blow that one is to see.
    /// </summary>
    bool IsSeenHurt(CharacterCom c) => Use.isByArtifact || FightShow.instance is not { } show || Use.user is var by && by && show.Director.Shows(by, c);

    /// <summary>Shows its hit effect, if it has one. After the last blow, it would stay before the winners in the slow time.</summary>
    SceneObject? ShowHit(Vector3 at)
    {
        if (!skill.hitEffect || GameManager.ins && GameManager.ins.IsEnding)
            return null;
        var effect = Pool.SpawnEffect(skill.hitEffect, at);
        if (Use.isByArtifact)
            ShownEffect.BringForward(effect);
        if (skill.hitInAura && Use.user!.characterRenderer.MainRenderer is Figure { Look: var look } figure && look)
            ShownEffect.PaintBlow(effect, figure);
        return effect;
    }

    /// <summary>Shows a blow on the character's body, as large as its user's blows are.</summary>
    public void ShowHitOn(CharacterCom c) => ShowHitOn(c, MountPointType.Body, BlowSize);

    /// <summary>
    /// Shows the hit effect at a mount point, or at the character's feet if it lacks that point. An attack's is the larger the heavier its
    /// hit was and the larger the body is that it strikes. A body on which another still bursts shows none, and neither does one whom one doesn't see hurt.
    /// </summary>
    public void ShowHitOn(CharacterCom c, MountPointType point, float size = 1)
    {
        const float rising = .6f; // Sparks fly from a weapon outwards and a little upwards.
        var strikes = skill.affectUnionType == AffectUnionType.Enemy;
        if (strikes && (!skill.Harms(c) || !IsSeenHurt(c)))
            return;
        if (strikes && skill.hitEffect && skill.hitEffect.Get<SkillFollowTargetMountPointPos>() is { }
            && !c.characterRenderer.TakeBurst(skill.hitInAura ? c.characterHealth.HitWeight : c.characterHealth.HitWeight + 1))
            return;
        var hasPoint = c.characterSkill.mountPointsDic.TryGetValue(point, out var place);
        var beside = skill.hitInAura ? c.characterRenderer.FlankTowards(Use.user!.characterRenderer) : Vector3.Zero;
        var effect = ShowHit(hasPoint ? place!.Position + beside : c.characterRenderer.Standing);
        if (hasPoint && effect && effect.Get<SkillFollowTargetMountPointPos>() is { } follower)
            (follower.Target, follower.MpType, follower.Beside) = (c, point, beside);
        if (effect && beside != Vector3.Zero)
            effect.Place.Rotation = Quaternion.Looking(beside.Normalized + Vector3.Up * rising);
        if (effect && strikes)
        {
            const float usual = .75f, largestBlow = 1.4f;
            size *= usual * (.7f + .6f * c.characterHealth.HitWeight);
            if (skill.hitInAura)
                size = Math.Min(size, largestBlow) * Math.Max(1, c.characterRenderer.Stature / CharacterRenderer.FightSize);
            effect.Place.LocalScale = skill.hitEffect!.Place.LocalScale * size;
        }
    }
}
