namespace Game;

/// <summary>
/// Where all are seen, and from where. Rules know only their spots on the ground, and the viewer sees only their marks; the stage alone knows both.
/// Its right is the right of the picture, so that whoever moves a fighter never asks for the camera.
/// </summary>
public class Stage : Component
{
    /// <summary>Where each side stands, and where the winners come together, the one who has decided the fight first.</summary>
    public List<Place> Ours = [], Theirs = [], Winners = [];

    /// <summary>Where those stand whom other players have sent, and where the own team rests after its fall, while they fight on.</summary>
    public List<Place> Guests = [], Seats = [];

    /// <summary>
    /// Where two meet to exchange blows, and where a great skill is cast if not there. Without such ground all stay at their marks. The scale of a mark tells how
    /// large one is seen there.
    /// </summary>
    public Place? OurMeeting, TheirMeeting, Casting;

    /// <summary>Where a great demon stands. A stage with such a mark is there for the fight against him, and for at most so many heroes.</summary>
    public Place? Demon;
    public int Heroes = 5;

    /// <summary>Stages for other fights on this court. The first one that suits those who fight is taken.</summary>
    public List<Stage> Others = [];

    /// <summary>For how many seconds they are on their way there.</summary>
    public float Approach;

    /// <summary>The seconds until one sees a blow that nobody has seen coming.</summary>
    internal float Soonest => Math.Max(.18f, Approach);

    /// <summary>For how many seconds a great demon gathers his strength before he strikes all.</summary>
    public float Gathering = 1;

    /// <summary>The seconds from one great skill to the next. Those between them happen beside.</summary>
    public float SkillRest;

    /// <summary>What is left of all effects that belong to no beat.</summary>
    public float Beside = 1;

    /// <summary>How far behind their marks the picture still shows them, so that blows throw them no farther.</summary>
    public float Room = .4f;

    /// <summary>The shot for each kind of beat, and for the pauses between them.</summary>
    public List<CameraShot> Shots = [];

    /// <summary>Degrees a second by which it turns on the court, which the viewer sees pass by behind all, and how far it turns to each side.</summary>
    public float Turning = 5, Farthest = 30;

    /// <summary>How far those who run with it to the next court are turned to the right of the way, so that one sees their faces.</summary>
    public float Slant = 25;

    /// <summary>Degrees by which the player has swung the view, round the court and upwards.</summary>
    internal Vector2 Swung { get; set; }

    /// <summary>The shot that a script has chosen. Then only scripts say what happens here.</summary>
    internal CameraShot? Chosen { get; set; }

    /// <summary>The spots of all whom one sees, and their marks.</summary>
    readonly List<(Vector3 Spot, Vector3 Mark)> matches = [];
    Journey? journey;
    float age, heading;

    /// <summary>Whether it is or will soon be on its way to another court.</summary>
    internal bool Leaves => journey is { };

    /// <summary>The way that it has gone on all its marches, and its present pace in the world.</summary>
    internal float Gone { get; private set; }
    internal Vector3 Pace { get; private set; }

    /// <summary>Where the viewer sees what happens at a point of the ground: whatever is near a fighter for the rules is also near him in the picture.</summary>
    public Vector3 ToMark(Vector3 at) => at + Way(at, static match => match.Spot);

    /// <summary>Which way the viewer sees something go that sets off from a point of the ground: towards the same fighter.</summary>
    public Vector3 ToMark(Vector3 from, Vector3 ahead)
    {
        const float here = .3f, aside = .45f;
        var (seen, least) = (ToMark(from + ahead), aside);
        foreach (var (spot, mark) in matches)
            if ((spot - from) with { Y = 0 } is var way && Vector3.Dot(way, ahead) is > here and var far && (way - ahead * far).Length / far is var off && off < least)
                (seen, least) = (mark + from + ahead * far - spot, off);
        return ((seen - ToMark(from)) with { Y = 0 }).Normalized;
    }

    /// <summary>Which point of the ground the viewer means.</summary>
    public Vector3 ToSpot(Vector3 seen) => seen - Way(seen, static match => match.Mark);

    internal Place? MeetingOf(bool isOurs) => isOurs ? OurMeeting : TheirMeeting;

    /// <summary>
    /// The shot for a beat, or for what follows its blow if that has one of its own. The first one shows what has none, and whoever comes while one also has to see what
    /// the player has pressed.
    /// </summary>
    internal CameraShot ShotFor(Beat? beat)
    {
        if (Chosen && beat is not { Kind: BeatKind.GreatSkill, IsComing: false })
            return Chosen;
        var kind = beat is null or { Kind: BeatKind.Arrival, IsShared: true } ? BeatKind.None : beat.Kind;
        var isAfter = beat is { IsComing: true } or { IsShared: true };
        var (best, fit) = (Shots[0], -1);
        foreach (var shot in Shots)
            if ((shot.For != kind ? shot.For == BeatKind.None ? 1 : 0 : shot.AfterBlow == isAfter ? 3 : 2) is var next && next > fit)
                (best, fit) = (shot, next);
        return best;
    }

    internal Stage For(List<Actor> cast)
    {
        var (heroes, isForDemon) = (0, false);
        foreach (var actor in cast)
            if (actor.IsAlive)
                (heroes, isForDemon) = (heroes + (actor.IsOurs ? 1 : 0), isForDemon || actor is GreatDemon);
        foreach (var other in Others)
            if ((other.Demon is var mark && mark) == isForDemon && heroes <= other.Heroes)
                return other;
        return this;
    }

    internal void Turn(float seconds)
    {
        age += seconds;
        Place.LocalAngles = new(0, heading + Swung.X + Farthest * MathF.Sin(age * Turning / Farthest), 0);
    }

    /// <summary>It goes to another court as soon as one has seen what happens on this one.</summary>
    internal void Leave(Place from, Place to)
    {
        if (Gone == 0)
            (Place.Position, heading) = (from.Position, from.Angles.Y);
        journey = new(Place, to);
    }

    /// <summary>Goes on with the heroes.</summary>
    /// <returns>Whether it has arrived.</returns>
    internal bool GoOn(List<Actor> cast, float seconds)
    {
        if (journey is not { } way || seconds <= 0)
            return journey is null;
        way.Advance(cast, seconds);
        Pace = (way.At - Place.Position) / seconds;
        Gone += Pace.Length * seconds;
        (Place.Position, heading) = (way.At, way.Heading);
        if (!way.IsOver)
            return false;
        (journey, Pace) = (null, default);
        return true;
    }

    internal void Match(List<Actor> cast)
    {
        matches.Clear();
        foreach (var actor in cast)
            if (actor.Fights)
                matches.Add((actor.Body.transform.Position, Place.ToWorld(actor.Home)));
    }

    /// <summary>The way from spots to marks at a point, the more like that of a fighter the nearer he is.</summary>
    Vector3 Way(Vector3 at, Func<(Vector3 Spot, Vector3 Mark), Vector3> from)
    {
        const float least = .0001f;
        var (way, all) = (Vector3.Zero, least);
        foreach (var match in matches)
        {
            var share = 1 / (((from(match) - at) with { Y = 0 }).LengthSquared + least);
            (way, all) = (way + (match.Mark - match.Spot) * share, all + share);
        }
        return (way / all) with { Y = 0 };
    }
}
