namespace Game;

/// <summary>A fighter as one sees him. Nobody else writes where he is seen and what his figure does.</summary>
class Actor(CharacterRenderer body, Director director)
{
    /// <summary>How far he sways round his mark while he waits, and how fast.</summary>
    const float Sway = .09f, Swaying = 1.7f;

    readonly List<Movement> movements = [];
    readonly Figure figure = (Figure)body.MainRenderer!;
    readonly Dart dart = body.MainRenderer!.Object.Get<Dart>()!;
    readonly Animator clips = body.characterState.animator;
    float age = RandomStream.Looks.Value * 10, alpha = 1;
    (string Face, double Until) mood;
    Place? meeting;

    /// <summary>
    /// Where one saw him last, less what goes on whatever he does next. Null if one hasn't yet, or not since the view has cut to him, so that he comes from nowhere and
    /// no pose goes over into his.
    /// </summary>
    Vector3? last;
    float pastViewer;

    protected Stage Stage => director.Stage;

    public CharacterRenderer Body => body;
    public Look Look => figure.Look!;

    public bool IsOurs => body.IsOurs || IsGuest;

    /// <summary>Whether he belongs to another player who helps the own team. One watches him only when that rests.</summary>
    public bool IsGuest => body.IsGuest;
    public bool IsAlive => body.characterHealth.isAlive;

    /// <summary>Whether one has seen the blow that fells him.</summary>
    public bool HasFallen { get; private set; }

    /// <summary>The marks of his side, of which he takes the first free one.</summary>
    public virtual IEnumerable<Place> Marks => IsGuest ? Stage.Guests : IsOurs ? Stage.Ours : Stage.Theirs;

    /// <summary>Where he stands if no beat takes him from there. Who has no mark isn't seen.</summary>
    public Place? Mark { get; set; }

    public bool IsSeen => Mark;
    public bool Fights => IsSeen && IsAlive;

    /// <summary>Where he stands now, on the stage.</summary>
    public Vector3 Home => Standing is var place && place ? place.LocalPosition : default;

    Place? Standing => meeting ? meeting : Mark;

    /// <summary>How much larger he is seen where he stands now, as a factor.</summary>
    public float Size => Standing is var place && place ? place.LocalScale.X : 1;

    /// <summary>Whether he stands where all look in an exchange.</summary>
    public bool IsInMiddle => meeting == Stage.MeetingOf(IsOurs);

    /// <inheritdoc cref="Stage.Room"/>
    public float Room => Stage.Room;

    /// <summary>The seconds for which what he throws is on its way, if he strikes from afar.</summary>
    public virtual float Flight => body.Shoots ? Shoot.Flight : 0;

    /// <summary>How far from him his weapon meets somebody.</summary>
    public float Reach => body.Reach;

    /// <summary>What he does who strikes in a beat, is struck or falls in it, and who comes with it.</summary>
    public virtual Movement Strikes(Beat beat, AnimationClip swing) =>
        beat.Skill is { } ? new Cast(beat, swing) : body.Shoots ? new Shoot(beat, swing) : new Strike(beat, swing);
    public virtual Movement Suffers(Beat beat) => new Struck(beat);
    public virtual Movement Falls(Beat beat) => new Fall(beat, ClipOf("death"));
    public virtual Movement Comes(Beat beat) => new LeapIn();

    /// <summary>For how many seconds one watches him when he has come, and when a blow has felled him, be it the last one.</summary>
    public virtual float Entrance => .7f;
    public virtual float Exit(bool isLast) => isLast ? .75f : .95f;

    /// <summary>The beat that a skill is worth, if it is one that all have to watch.</summary>
    public virtual BeatKind? GreatMoment(CharacterSkillSlot skill) => skill.IsStrongest ? BeatKind.GreatSkill : null;

    /// <summary>How he rages, if that is what he does.</summary>
    public virtual BossRage? Rage => null;

    /// <summary>How much larger he has become in this fight, as a factor.</summary>
    protected virtual float Growth => 1;

    /// <summary>How much larger one sees him as soon as he has grown or shrunk to that.</summary>
    float Wanted => IsSeen ? Size * Growth : 1;

    /// <summary>How many degrees he turns from the viewer at most.</summary>
    protected virtual float Farthest => 100;

    public AnimationClip ClipOf(string state) => clips.ClipIn(state)!;

    /// <summary>His own manner to strike instead of a swing that all have, and what he performs before a great skill, if his look names them.</summary>
    public AnimationClip BlowFor(AnimationClip swing) => AnimationClip.For(Look, "blow") is var own && own ? own : swing;
    public virtual AnimationClip? Feat => Look.Text("feat") is { } name ? AnimationClip.Find("feat", name) : null;

    /// <summary>A direction on the stage, in the world.</summary>
    public Vector3 InWorld(Vector3 way) => Stage.Place.DirectionToWorld(way);

    /// <summary>How far he has to turn from his foe to look at the viewer.</summary>
    public float TurnToViewer => -pastViewer;

    public void Play(Movement movement) => movements.Add(movement);

    /// <summary>Goes on with something from where he has been called meanwhile.</summary>
    public void GoOn(Movement movement)
    {
        if (!movement.IsOver && !movements.Contains(movement))
            Play(movement);
    }

    /// <summary>Leaves all that he does, because he does something else now.</summary>
    public void Stop()
    {
        movements.RemoveAll(static movement => !movement.GoesOn);
        Settle();
    }

    /// <summary>Leaves only one of the things that he does.</summary>
    public void Leave(Movement movement)
    {
        if (movements.Remove(movement))
            Settle();
    }

    void Settle()
    {
        if (last is { } from)
            movements.Add(new Settle(from - Home));
    }

    /// <summary>Goes where a beat needs him, or back to his mark.</summary>
    /// <param name="isCut">Whether he is there at once, because the view cuts to him.</param>
    public void Go(Place? meeting, bool isCut = false)
    {
        this.meeting = meeting;
        if (isCut)
            last = null;
        Stop();
    }

    /// <summary>Is at another mark at once, because the view cuts there.</summary>
    public void Appear(Place? mark)
    {
        (Mark, meeting, last) = (mark, null, null);
        Stop();
    }

    public void Show(Actor? foe, bool isHidden, float seconds)
    {
        age += seconds;
        movements.RemoveAll(static movement => movement.IsOver);
        if (foe is { } && foe != this)
            Face(foe.Home - Home, seconds);
        var seen = Waiting(foe);
        var goesOn = seen.At - Home;
        foreach (var movement in movements)
        {
            var before = seen.At;
            seen = movement.Add(this, seen);
            if (movement.GoesOn)
                goesOn += seen.At - before;
        }
        if (last is null)
            (seen, body.Growth) = (seen with { Acting = seen.Acting with { Fade = 0 } }, Wanted);
        last = IsSeen ? seen.At - goesOn : null;
        Write(seen, IsSeen && !isHidden, seconds);
    }

    /// <summary>Turns to somebody, but never his back to the viewer.</summary>
    void Face(Vector3 way, float seconds)
    {
        const float turning = 900, ahead = .3f;
        var right = MathF.Abs(way.X) > ahead ? way.X : -Home.X;
        var wanted = Math.Min(180 - MathF.Abs(MathF.Atan2(way.X, way.Z)) / Maths.ToRadians, Farthest) * (right < 0 ? 1 : -1);
        pastViewer = Maths.MoveTowards(pastViewer, wanted, pastViewer == 0 ? 180 : turning * seconds);
    }

    public void Light(float wanted, float step) => figure.Brightness = Maths.MoveTowards(figure.Brightness, wanted, step);

    /// <summary>Has an expression for a while, unless what he does has one of its own.</summary>
    public void Feel(string expression, float seconds) => mood = (expression, Time.Now + seconds);

    /// <summary>Who heals with a skill does it with a kind smile.</summary>
    public void OnHealing()
    {
        if (body.characterState.IsCurrentState(CharacterFSM.State.Skill))
            Feel("kind", .8f);
    }

    Appearance Waiting(Actor? foe) => new(Home + new Vector3(MathF.Sin(age * Swaying), 0, MathF.Cos(age * Swaying * .7f)) * Sway, new(ClipOf("stand"), age)
    {
        Waits = true, Swing = ClipOf("attack0"), Watched = foe?.Body.Face, Target = foe?.figure, Face = Time.Now < mood.Until ? mood.Face : "ready",
    });

    protected virtual void Write(in Appearance seen, bool isShown, float seconds)
    {
        body.Wake();
        body.Aside = Stage.Place.ToWorld(seen.At) - body.transform.Position;
        body.Turn = Stage.Place.Angles.Y + 180 + pastViewer + seen.Turned;
        body.Shown!.Object.Active = isShown;
        body.Growth = Maths.MoveTowards(body.Growth, Wanted, seconds);
        body.characterHealth.LiesOn = seen.Alpha > 0;
        if (seen.Acting.Falls && !HasFallen)
        {
            HasFallen = true;
            body.LeaveSide();
        }
        if (alpha != seen.Alpha)
            body.Fade(alpha = seen.Alpha);
        figure.Act(seen.Acting, seconds);
        dart.Flight = seen.Throws is var (target, share) ? (target.Body.Chest.Position + target.Body.FlankTowards(body), share) : null;
    }
}
