namespace Game;

/// <summary>
/// What is seen of a fighter while his own object is still off. His wave springs up before the marching heroes, one after another, and keeps ahead of them in the
/// same bow in which it will stand on its court. Those who serve a great demon wait there with him.
/// </summary>
public class Likeness : Component
{
    /// <summary>Seconds until the first one springs up, from one to the next, and until he has his size, and that at the beginning.</summary>
    const float First = .5f, Pace = .12f, Springing = .22f, Smallest = .2f;

    /// <summary>The way from the middle of the team to that of the wave, to the right and into the picture.</summary>
    static Vector2 Ahead => App.Television ? new(5.7f, .4f) : new(0, 6.2f);

    /// <summary>How near the heroes are to their goal when outline and ring begin to mark him, and when they do so fully. From afar they would make stickers of all who wait.</summary>
    const float Unmarked = 5, Marked = 2;

    static readonly SceneObject? dust = UResources.Load<SceneObject>("effect/landing");

    /// <summary>All who wait.</summary>
    internal static readonly List<Likeness> All = [];

    public CharacterRenderer Fighter;

    /// <summary>How many come before him.</summary>
    public int Turn;

    Figure figure = null!;
    Animator animator = null!;
    Vector3 size;
    float waited, seen;
    bool isMet;

    /// <summary>Whether he has been in the picture as a whole. From then on he stays in it.</summary>
    internal bool IsShown { get; private set; }

    /// <summary>The room that he needs to each side, to be seen whole.</summary>
    internal float HalfWidth => (Formation.WithArms + Crowd.Wider(Fighter)) * Fighter.Stature;

    protected override void OnStarted()
    {
        figure = Object.Get<Figure>()!;
        animator = Object.Get<Animator>()!;
        size = Place.LocalScale;
        All.Add(this);
    }

    protected override void OnDestroyed() => All.Remove(this);

    protected override void OnLateFrame()
    {
        waited += Time.Delta;
        if (MarchMode.IsMarching)
            KeepAhead();
        else
        {
            Meet();
            var body = Fighter.MainRenderer!.Place;
            (Place.Position, Place.Rotation) = (body.Position, body.Rotation);
        }
        if (!IsShown && waited > First + Turn * Pace && (!Demon || Camera.Main is var view && view && view.Excess(Place.Position, HalfWidth) == 0))
        {
            IsShown = true;
            if (dust && GameManager.ins.IsShow)
                Pool.SpawnEffect(dust, Place.Position).Place.LocalScale = Vector3.One * Fighter.Stature;
        }
        figure.Active = IsShown && !FightFraming.IsPresenting; // They would stand before the great demon, cut by the picture's edges.
        if (Object.Get<FootMark>() is var mark && mark)
            mark!.Active = figure.Active;
        if (!IsShown)
            return;
        seen += Time.Delta;
        Place.LocalScale = size * Grown;
        var way = GameManager.ins.gameModeBase is MarchMode { Goal: not null } march ? march.WayLeft : 0;
        if (Maths.Step(Unmarked, Marked, way) is > 0 and var strength)
            Fighter.MarkLikeness(figure, strength);
    }

    /// <summary>The great demon who waits on the court, and all others with him.</summary>
    static Likeness? Demon => All.Find(static waiting => waiting.Fighter.Object.Get<BossGestures>());

    /// <summary>Shows him as he will be seen on the court, opposite the team.</summary>
    void KeepAhead()
    {
        const float hop = .25f, stride = .42f, deeper = .35f; // The view of the march is lower, and the rear rank is to be seen over the front one.
        var (body, before) = (Fighter.MainRenderer!.Place, Place.Position);
        (Place.Position, Place.Rotation) = (body.Position, body.Rotation);
        if (!(Camera.Main is var view && view) || Team is not { } team || GameManager.ins.gameModeBase is not MarchMode { Goal: not null } march)
            return;
        var turn = Quaternion.FromAngles(0, Maths.AngleBetween(MarchMode.NextCourt!.Angles.Y, view.Place.Angles.Y + (App.Television ? 90 : 0)), 0);
        if (Demon is var demon && demon) // He keeps his place, and the others theirs round him as the viewer sees them.
        {
            const float walking = .3f;
            var ground = demon!.Fighter.MainRenderer!.Place.Position;
            Place.Position = ground + turn * (body.Position - ground);
            Place.Rotation = turn * body.Rotation;
            animator.Set("run", (Place.Position - before).Length > walking * Time.Delta);
            return;
        }
        var middle = Vector3.Zero;
        foreach (var waiting in All)
            middle += waiting.Fighter.MainRenderer!.Place.Position / All.Count;
        var (right, inward) = (view!.Place.Right, Vector3.Cross(view.Place.Right, Vector3.Up));
        var front = team + right * Ahead.X + inward * Ahead.Y;
        var hidden = 0f;
        if (App.Television) // Nobody waits behind the buttons there, and all keep their order. A high picture goes back until all are in it.
            foreach (var waiting in All)
                hidden = Math.Min(hidden, FightFraming.Beside(view, PlaceOf(waiting), waiting.HalfWidth).Right);
        var runs = MarchMode.TeamPace is { Length: > 1 };
        var height = runs ? hop * Maths.Step(Marked, Unmarked, march.WayLeft) * MathF.Abs(MathF.Sin(MathF.PI * (waited / stride + Turn * .37f))) : 0; // Where they will fight, they keep to the ground.
        Place.Position = (PlaceOf(this) + right * hidden) with { Y = body.Position.Y + height };
        Place.Rotation = turn * body.Rotation;
        animator.Set("run", runs);

        // Each has a column of the picture for himself, as in the fight.
        Vector3 PlaceOf(Likeness waiting)
        {
            var way = turn * (waiting.Fighter.MainRenderer!.Place.Position - middle);
            var place = front + way + inward * (Vector3.Dot(way, inward) * deeper);
            return place + right * (Vector3.Dot(place - view.Place.Position, right) * (Away(place) / Away(front) - 1));
        }

        float Away(Vector3 at) => Vector3.Dot(at - view.Place.Position, view.Place.Forward);
    }

    /// <summary>He makes his stand. From where he has been seen, he goes to his place in the fight, which begins before the last of a wave has woken.</summary>
    internal void Meet()
    {
        if (isMet || !animator) // He may wake before he has been seen at all.
            return;
        isMet = true;
        Fighter.Aside = (Place.Position - Fighter.transform.Position) with { Y = 0 };
        animator.Set("run", false);
        if (!Fighter.Object.Get<Boss>() && Fighter.characterHealth.hud is var hud && hud)
            hud.ShowHud();
    }

    /// <summary>The middle of the heroes as they are seen, if any lives.</summary>
    static Vector3? Team
    {
        get
        {
            var (sum, count) = (Vector3.Zero, 0);
            foreach (var hero in Hero.HeroList)
                if (hero && hero.characterHealth.isAlive)
                    (sum, count) = (sum + hero.characterRenderer.Standing, count + 1);
            return count > 0 ? sum / count : null;
        }
    }

    /// <summary>How large he is, as a share. He grows a little beyond his size and settles.</summary>
    float Grown
    {
        get
        {
            const float beyond = 1.7f;
            var left = 1 - Maths.Clamp01(seen / Springing);
            return Maths.Blend(Smallest, 1, 1 - left * left * ((beyond + 1) * left - beyond));
        }
    }
}
