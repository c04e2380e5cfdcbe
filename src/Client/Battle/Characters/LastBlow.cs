namespace Game;

/// <summary>
/// The fight's last blow: only whoever has struck it and whom it fells are seen, from near, each on his own side of the picture. When the fallen lies, the other
/// rejoices over him, until the view turns to all who have won. It stands beside the fallen.
/// </summary>
class LastBlow : Component
{
    /// <summary>How far the two are apart: from side to side and in depth, for fighters of size 1. In a high picture, the striker comes from below.</summary>
    static Vector2 Apart => App.Television ? new(1.25f, .15f) : new(.92f, .5f);

    /// <summary>By how many degrees the striker looks past the viewer at most. From behind one would see nothing but hair.</summary>
    const float Past = 75;

    /// <summary>
    /// From where it is seen, so that two fights in a row end differently: on which side the striker stands (0 is where he has fought), which share of the usual pitch
    /// the view keeps, and by how many degrees it tilts.
    /// </summary>
    static readonly (int Side, float Pitch, float Tilt)[] views = [(-1, 1, -Askew), (1, 1, Askew), (0, .45f, 0)];
    const float Askew = 5;
    (int Side, float Pitch, float Tilt) view;

    /// <summary>What the view keeps of its usual pitch, and by how many degrees it tilts.</summary>
    internal (float Pitch, float Tilt) View => (view.Pitch, view.Tilt);

    /// <summary>The real seconds in which he strikes, until he rejoices.</summary>
    const float UntilJoy = 1;
    readonly double struckAt = Time.RealNow;

    /// <summary>Who strikes, where he stands, and the way from there to the fallen. A skill that he has begun before may still carry or turn him.</summary>
    internal CharacterRenderer Striker { get; private set; } = null!;
    Vector3 place, way, right;
    bool isGreat, rejoices;

    /// <summary>Whether the fight ends. Before the world boss, other players fight on.</summary>
    bool isAlone;

    /// <summary>The way on which the blow hurls the other. In a high picture there is only room behind him.</summary>
    /// <param name="lying">The way from where he stands to the middle of where he would lie.</param>
    internal Vector3 Hurl(Vector3 lying, float size)
    {
        const float aside = .45f, behind = .7f, back = .55f;
        return App.Television ? way.Normalized * (aside * size) : Vector3.Cross(right, Vector3.Up) * (behind * size) - right * (back * Vector3.Dot(lying, right));
    }

    static readonly SceneObject? light = UResources.Load<SceneObject>("effect/last-strike");

    /// <summary>All who only watch, and the layers on which they are seen again.</summary>
    readonly List<(SceneObject Body, int Layer)> hidden = [];
    Camera camera = null!;

    public static void Show(CharacterRenderer fallen, CharacterRenderer striker, IEnumerable<CharacterCom> winners, Camera camera)
    {
        const float beside = 1.45f; // Arms and backs of great demons reach far.
        var (right, ahead) = (camera.Place.Right, Vector3.Cross(camera.Place.Right, Vector3.Up));
        if (camera.Object.Get<Crowd>() is var crowd && crowd)
            crowd!.ShowPlaces();
        var isGreat = fallen.IsGiant && !striker.IsGiant;
        var apart = Apart * ((Width(striker) + Width(fallen)) / 2 * (isGreat ? beside : 1));
        var view = striker.IsGiant ? (0, 1, 0) : views[(uint)Files.StableHash(NameOf(striker) + NameOf(fallen)) % views.Length];
        var way = ahead * apart.Y - right * MathF.CopySign(apart.X, view.Side == 0 ? Vector3.Dot(striker.WayFrom(fallen), right) : view.Side);
        fallen.StayWhereSeen();
        if (striker.IsGiant)
            fallen.Aside += (striker.Standing + way - fallen.Standing) with { Y = 0 };
        else if (!fallen.IsGiant && crowd && crowd!.Lane is { } lane) // Like all blows between two sides, it falls on the free ground in their middle.
            fallen.Aside += (lane + way / 2 - fallen.Standing) with { Y = 0 };
        var scene = fallen.Object.Add<LastBlow>();
        (scene.Striker, scene.way, scene.place, scene.camera) = (striker, way, striker.IsGiant ? striker.Standing : fallen.Standing - way, camera);
        (scene.isGreat, scene.isAlone, scene.view, scene.right) = (isGreat, true, view, right);
        foreach (var winner in winners)
        {
            winner.characterRenderer.StayWhereSeen();
            winner.characterRenderer.Growth = 1;
            winner.characterRenderer.ShowLastBlow(fallen, strikes: winner.characterRenderer == striker);
            if (winner.characterRenderer != striker && scene.isAlone)
                scene.Hide(winner.characterRenderer.MainRenderer!.Object);
        }
        foreach (var body in (ReadOnlySpan<CharacterRenderer>)[striker, fallen])
            foreach (var sign in body.MainRenderer!.Object.GetAllBelow<BuffEffect>())
                scene.Hide(sign.Object);
        scene.Hold();
        fallen.TurnTo(-way);
        fallen.Turn = 0;
        striker.ShowLanding(fallen, isThrown: true); // His weapon hasn't swung there from his last place.
        scene.Light(Vector3.Dot(way, right) > 0);

        static string NameOf(CharacterRenderer body) => body.MainRenderer is Figure { Look: var look } && look ? look!.Name : "";
        static float Width(CharacterRenderer body) => body.Stature * (body.IsGiant ? body.Breadth : 1 + Crowd.Wider(body));
    }

    /// <summary>All behind them takes the colour of the blow, and its shape leans to where it hurls the other.</summary>
    void Light(bool toRight)
    {
        const float lean = 24, muted = .25f, paler = .5f;
        var calm = new Color(.4f, .32f, .5f);
        if (!light || Striker.MainRenderer is not Figure { Look: var look } figure || !look)
            return;
        var shown = Pool.SpawnEffect(light, place + way / 2);
        var back = shown.Get<Backlight>()!;
        back.Behind = place + way / 2;
        back.Tint(figure.StrokeColor);
        var color = figure.StrokeColor;
        SkillBaseAssist.Paint(shown, Maths.Blend(color, calm, muted + paler * MathF.Min(color.R, MathF.Min(color.G, color.B))));
        SkillBaseAssist.BringForward(shown);
        var shape = shown.GetAllBelow<Particles>().Find(static part => part.Object.Name == "shape")!;
        (shape.Sprite, shape.StartTurn) = (Sprite.Find(look!.Finish), toRight ? lean : -lean);
    }

    /// <summary>Some fall with him.</summary>
    void HideOtherFallen()
    {
        foreach (var body in DeathAnimation.All)
            if (body.Object != Object && isAlone)
                Hide(body.Character!.characterRenderer.MainRenderer!.Object);
    }

    void Hide(SceneObject body)
    {
        if (hidden.Exists(other => ReferenceEquals(other.Body, body)))
            return;
        hidden.Add((body, body.Layer));
        LayerManager.SetLayerRecursion(body, LayerManager.ins.bystander);
        camera.Mask &= ~LayerManager.ins.bystander;
    }

    void Hold()
    {
        HideOtherFallen();
        foreach (var body in (ReadOnlySpan<CharacterRenderer>)[Striker, Object.Get<CharacterRenderer>()!])
            if (body.MainRenderer is Figure shown)
                (shown.Held, shown.Calm) = (0, 0); // The blow that has decided the fight would still stop both.
        Striker.Aside = (place - Striker.transform.Position) with { Y = 0 };
        if (!rejoices && Time.RealNow - struckAt > UntilJoy)
        {
            rejoices = true;
            Striker.BeginJoy();
        }
        if (rejoices)
            return;
        Striker.TurnTo(way);
        Striker.Turn = Striker.TurnToViewer(Past);
        if (Striker.MainRenderer is Figure figure)
        {
            figure.EndAct(); // The fight may still see a blow in what has felled the other.
            (figure.Openness, figure.Victim, figure.IsComposed) = (0, null, false); // His whole body is stretched to where he strikes.
            Leap();
        }
        var animator = Striker.characterState.animator;
        animator.Play("finish", (float)(Time.RealNow - struckAt) / UntilJoy); // The skill in which he has struck may still want to go on.
        animator.Advance(Time.RealDelta);
    }

    /// <summary>Whoever fells a great demon is seen before his face, as large as a hero, and comes down with him.</summary>
    void Leap()
    {
        const float larger = .5f;
        var high = App.Television ? .35f : .9f;
        if (!isGreat)
            return;
        var left = 1 - Maths.Step(0, UntilJoy, (float)(Time.RealNow - struckAt));
        Striker.Rise(high * left);
        Striker.Growth = 1 + larger * left;
    }

    protected override void OnLateFrame()
    {
        if (FightFraming.ShowsWinners || !GameManager.ins.IsEnding)
            Active = false;
        else
            Hold();
    }

    protected override void OnDisabled()
    {
        foreach (var (body, layer) in hidden)
            if (body)
                body.SetLayerBelow(layer);
        hidden.Clear();
        if (camera)
            camera.Mask |= LayerManager.ins.bystander;
    }
}
