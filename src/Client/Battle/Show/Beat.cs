namespace Game;

/// <summary>Who somebody is in a beat.</summary>
public enum Role { None, Striker, Target }

/// <summary>
/// A moment of the fight that all watch. The <see cref="Director"/> decides it once, and actors, view, light, numbers and sound read it. Whoever falls beside it,
/// strikes a great demon or does what the player has pressed may have one of his own.
/// </summary>
sealed class Beat(BeatKind kind, Actor striker, Actor target, float untilBlow, float? lasts = null)
{
    /// <summary>For how many seconds all whom it concerns stand still in the blow.</summary>
    public const float Stop = .13f;

    /// <summary>For how many seconds it may be overdue, and for how many if the player has pressed it. Then it has missed, unless somebody has to fall in it.</summary>
    const float Late = .5f, LatePressed = .7f;

    readonly BeatTraits traits = BeatTraits.Of(kind);
    readonly double began = Time.Now;
    float landedAt = float.PositiveInfinity;
    BeatKind? greater;

    /// <summary>What it is. Only when its blow has landed one sees that it has killed.</summary>
    public BeatKind Kind => HasLanded ? greater ?? kind : kind;

    /// <summary>For how many seconds after its blow one has to see whom it fells.</summary>
    const float Falling = .3f;

    /// <summary>Nothing takes its place before one has seen whom it fells, or he would stand there for good.</summary>
    public int Priority => BeatTraits.Of(greater is { } && SinceBlow < Falling ? BeatKind.LastBlow : greater ?? kind).Priority;

    /// <summary>Whether the rules have taken away one of the two.</summary>
    public bool IsGone => !striker.Body || !target.Body;

    public Actor Striker => striker;
    public Actor Target => target;

    /// <summary>The seconds since it began, those until the blow should land, and those since it has.</summary>
    public float Age => (float)(Time.Now - began);
    public float UntilBlow => untilBlow - Age;
    public float SinceBlow => Age - landedAt;

    /// <summary>For how many seconds it is watched after its blow.</summary>
    public float Lasts => lasts ?? traits.Lasts;

    public bool HasLanded => SinceBlow >= 0;
    public bool IsComing => HasLanded || UntilBlow < traits.Coming;
    public bool HasMissed => !HasLanded && greater is null && UntilBlow < -(IsPressed ? LatePressed : Late);
    public bool IsOver => HasLanded ? SinceBlow > Lasts : HasMissed;

    /// <summary>The great skill that it shows.</summary>
    public CharacterSkillSlot? Skill { get; init; }

    /// <summary>All that its blow takes from each whom it meets. A great skill may meet all.</summary>
    public Dictionary<Actor, Hit> Wounds { get; } = [];

    /// <summary>All who strike together, as they stand from left to right.</summary>
    public Actor[] Strikers { get; init; } = [striker];

    /// <summary>From where the blow comes: the middle between them.</summary>
    public Vector3 From
    {
        get
        {
            var sum = Vector3.Zero;
            foreach (var one in Strikers)
                sum += one.Home;
            return sum / Strikers.Length;
        }
    }

    /// <summary>How many of them are at somebody's left, less those at his right, as halves.</summary>
    public float SideOf(Actor actor) => Side + Array.IndexOf(Strikers, actor) - (Strikers.Length - 1) / 2f;

    /// <summary>1 if it is struck at the right of another beat's striker, so that neither hides the other, and -1 at his left.</summary>
    public int Side { get; init; }

    /// <summary>Whether it is a great skill that strikes nobody and helps the whole side of its caster, who is then its target, too.</summary>
    public bool Helps => traits.IsBlow && striker == target;

    public bool Has(Actor actor) => actor == striker || actor == target || HurlsAll || Wounds.ContainsKey(actor) || Helps && actor.IsOurs == striker.IsOurs;

    /// <summary>Whoever of a side is in it.</summary>
    public Actor? Of(bool isOurs) => striker.IsOurs == isOurs ? striker : target.IsOurs == isOurs ? target : null;

    /// <summary>Adds a hit to its blow. Rules may strike before it is time: the beat waits, not the hit, unless the player has pressed it.</summary>
    public void Take(Actor on, Hit hit)
    {
        if (kind == BeatKind.GreatSkill && Wounds.Count == 0) // What it brings is still to come.
            untilBlow = Math.Max(untilBlow, Age + traits.Coming);
        if (IsPressed)
            untilBlow = Math.Min(untilBlow, Age);
        Wounds[on] = Wounds.GetValueOrDefault(on) + hit;
    }

    /// <summary>What the player has pressed, if its striker does that.</summary>
    public CharacterSkillSlot? Pressed { get; init; }
    public bool IsPressed => Pressed is { };

    /// <summary>Whether one sees beside it what the player has pressed. Then the view stays with all.</summary>
    public bool IsShared { get; set; }

    /// <summary>Whether it concerns all alike, as whatever a great demon does.</summary>
    public bool IsForAll { get => field || traits.IsForAll || striker is GreatDemon; init; }

    /// <summary>Whether somebody strikes others in it.</summary>
    public bool IsBlow => traits.IsBlow && !Helps;

    /// <inheritdoc cref="BeatTraits.HurlsAll"/>
    public bool HurlsAll => traits.HurlsAll;

    /// <summary>Whether its blow fells somebody.</summary>
    public bool Kills => Kind is BeatKind.Fall or BeatKind.LastBlow;

    /// <summary>Whether a blow of somebody strikes another in it. Only a great skill strikes others than its target.</summary>
    public bool Strikes(CharacterCom by, Actor on) =>
        IsBlow && striker.Body.c == by.c && (on == target || Skill is { } && on.IsSeen && on.IsOurs != striker.IsOurs);

    /// <summary>
    /// Whether somebody whom another has slain falls in it. While a great skill is on its way, or a great demon is about to hurl off all, all whom its striker fights
    /// fall in that.
    /// </summary>
    public bool Fells(CharacterCom by, Actor on) =>
        !HasLanded && (Strikes(by, on) || (HurlsAll || kind == BeatKind.GreatSkill && !Helps) && on.IsOurs != striker.IsOurs);

    /// <summary>Whether somebody has got out of its way.</summary>
    public bool IsEvaded { private get; set; }

    /// <summary>Whether its blow has to land now. It waits for a hit. What is brought down on all lands also where they have been.</summary>
    public bool IsDue => !HasLanded && UntilBlow <= 0 && (!IsBlow || Wounds.Count > 0 || greater is { } || HurlsAll && IsEvaded);

    public void Land() => landedAt = Math.Min(landedAt, Age);

    /// <summary>Its blow kills, or even decides the fight, and what follows is watched for longer.</summary>
    public void Become(BeatKind greater, float seconds) => (this.greater, lasts) = (greater, seconds);
}
