namespace Game;

/// <summary>
/// Shows fighters a little beside the spots on which they stand, so that nobody hides another's face. Distances and areas are
/// measured from the spots. It stands after all that moves the camera, on the same object.
/// </summary>
public class Crowd : Component
{
    /// <summary>The room from side to side, and how much more opponents need, who bend towards each other when they strike, and the caster of
    /// a great skill, who swings in his leap: from side to side, and in depth.</summary>
    const float Beside = 1.15f, Bending = .6f, BendingOver = 1.5f;

    /// <summary>From the ground to the top of a head, also of one who leaps, and to the chin.</summary>
    const float Top = 1.5f, TopInLeap = 2, Chin = .75f;

    /// <summary>
    /// How far from his spot a fighter may be shown, also beside a boss, who would hide him far and wide, and how fast he gets there, in
    /// units and units per second.
    /// </summary>
    const float Farthest = 1.7f, FarthestByBoss = 4, Fastest = 2.5f;

    /// <summary>The share of the picture's width at each edge that nobody's middle enters.</summary>
    const float Edge = .1f;

    /// <summary>The share of an overlap that is mended in a second, and that of the way back to the fighter's own spot.</summary>
    const float Pushing = 8, Returning = 1.2f;

    /// <summary>
    /// <see cref="Farthest"/>, <see cref="Fastest"/> and <see cref="Pushing"/> while somebody has the stage. In real time, so that he is
    /// seen whole before his skill begins.
    /// </summary>
    const float FarthestForStage = 3, FastestForStage = 9, PushingForStage = 15;

    /// <summary>How much heavier than others he is pushed. Only giants move him.</summary>
    const float StageWeight = 10;

    /// <summary>How far behind his spot a giant is shown for each size by which he is larger than others, so that the small stand before him.</summary>
    const float GiantsBack = 1.2f;

    /// <summary>
    /// Degrees a second by which a fighter turns from where he stands or runs to what he looks at, and by which he turns to the viewer when
    /// he gets the stage.
    /// </summary>
    const float Turning = 360, TurningForStage = 720;

    /// <summary>
    /// How much farther apart all are shown from side to side, and how much closer in depth, as shares. A wide picture has room at its
    /// sides, and a deep crowd would push the view far back.
    /// </summary>
    public float Wider, Flatter;

    /// <summary>How far a heap at one side is shown spread over the whole width, as a share. Fighters who are few stay with whom they strike.</summary>
    public float Evened;

    /// <summary>
    /// The arc in which heroes are shown before a boss, each at a place of his own: how far it reaches to each side of him and towards the
    /// viewer. Without one they are shown as in other fights.
    /// </summary>
    public Vector2 Arc;

    /// <summary>How deep a row is shown that fights side by side, in units, so that its picture isn't empty before and behind it.</summary>
    public float Deepened;

    /// <summary>How much rather two step apart in depth than sideways. Who fills the whole width finds no room at his side.</summary>
    public float Staggered = 1;

    /// <summary>
    /// How far the foremost are shown nearer to the middle than their spots are, as a share, so that those behind them look out at
    /// their side.
    /// </summary>
    public float Tapered;

    /// <summary>How far the foremost are shown bent into an arc around the others, in units of depth for each squared unit from the middle.</summary>
    public float Bowed;

    /// <summary>Whether the view follows nobody, so that whoever is thrown back has to be held at its edge.</summary>
    public bool Rests;

    Camera camera = null!;

    /// <summary>Where the lines of sight begin, from side to side and in depth.</summary>
    Vector2 eye;

    float wider, flatter;
    Boss? boss;

    /// <summary>The heroes before a boss, from left to right. After his fall they are shown there until they go on.</summary>
    readonly List<CharacterRenderer> arc = [];

    /// <summary>
    /// Where each fighter is seen, from side to side and in depth, and where he would be if nobody were in his way, also how far of that
    /// he has been moved from where his spot lies.
    /// </summary>
    readonly List<(CharacterRenderer Body, Vector2 At, Vector2 Home, Vector2 Moved, float Size, Vector2 Push)> all = [];

    protected override void OnCreated() => camera = Object.Get<Camera>()!;

    protected override void OnLateFrame()
    {
        if (!camera.Active || Time.Delta <= 0 || !GameManager.ins || !GameManager.ins.IsShow || Place.Forward.Y > -.1f)
            return;
        Arrange(IsStaged ? Math.Min(Time.RealDelta, 1f / 30) : Time.Delta, newcomersOnly: false);
        if (all.Exists(static fighter => !fighter.Body.HasRoom))
            MakeRoomForNewcomers();
        var leader = HighLightCamera.Leader;
        foreach (var (body, _, _, _, _, _) in all)
            body.Turn = leader && leader.c == body.c
                ? Maths.MoveTowards(body.Turn, body.TurnToViewer(past: 60), TurningForStage * Time.RealDelta)
                : Maths.MoveTowards(body.Turn, TurnOf(body), Turning * Time.Delta);
    }

    static bool IsStaged => HighLightCamera.Leader is var leader && leader;

    /// <summary>Shows those who have just come where they hide nobody, before the player sees them step there.</summary>
    void MakeRoomForNewcomers()
    {
        const int steps = 15;
        const float step = .05f;
        for (var i = 0; i < steps; i++)
            Arrange(step, newcomersOnly: true);
        foreach (var (body, _, _, _, _, _) in all)
            body.HasRoom = true;
    }

    void Arrange(float seconds, bool newcomersOnly)
    {
        var right = Place.Right;
        var ahead = Vector3.Cross(right, Vector3.Up);
        eye = new(Vector3.Dot(Place.Position, right), Vector3.Dot(Place.Position, ahead));
        boss = Arc.X > 0 ? Boss.bossList.Find(static boss => boss && boss.Object.Active) : null;
        (wider, flatter) = boss ? (0, 0) : (Wider, Flatter);
        FindAll(right, ahead);
        if (boss)
            Surround(boss.characterRenderer);
        else
        {
            LeaveArc();
            SpreadHeap();
            DeepenRow();
            DrawForemostIn();
            BowForemost();
        }
        var isStaged = IsStaged;
        // A view that still leans towards somebody goes back soon, and nobody shall move for it.
        for (var i = 0; i < all.Count && (isStaged || !FightFraming.Leans); i++)
            KeepInside(i, isStaged);
        for (var i = 0; i < all.Count; i++)
            for (var j = i + 1; j < all.Count; j++)
                KeepApart(i, j);
        var middle = Vector2.Zero;
        foreach (var (_, at, _, _, _, _) in all)
            middle += at / all.Count;
        var (pushing, fastest) = isStaged ? (PushingForStage, FastestForStage) : (Pushing, Fastest);
        foreach (var (body, at, _, moved, _, push) in all)
        {
            if (newcomersOnly && body.HasRoom)
                continue;
            var way = at - middle - moved;
            var home = right * (moved.X + way.X * wider / (1 + wider)) + ahead * (moved.Y - way.Y * flatter / (1 - flatter));
            var returning = !boss && arc.Contains(body) ? 0 : Returning;
            var speed = (right * push.X + ahead * push.Y) * pushing + (home - body.Aside) * returning;
            var aside = body.Aside + Maths.MoveTowards(Vector3.Zero, speed, fastest + body.characterControl.agent.Velocity.Length) * seconds;
            // Who was moved farther for a moment comes back by himself.
            body.Aside = Maths.MoveTowards(Vector3.Zero, aside, Math.Max(boss ? FarthestByBoss : isStaged ? FarthestForStage : Farthest, body.Aside.Length));
            if (Rests)
                Hold(body, right);
        }
    }

    static bool IsMarch => GameManager.ins.gameModeBase is MarchMode { Goal: not null };

    float TurnOf(CharacterRenderer body)
    {
        var target = body.characterAttack.attackTarget;
        if (target && !target.characterHealth.isAlive)
            target = null;
        if (!body.characterState.IsCurrentState(CharacterFSM.State.Run))
            return target ? TurnToTarget(body, target) : 0;
        if (IsMarch)
            return TurnToSide(body);
        var foe = target || GameManager.ins.NotInBattle ? target : CharacterManager.Ins.FindNearstEneny(body);
        return foe ? TurnToFoe(body, foe) : 0;
    }

    static float TurnToTarget(CharacterRenderer body, CharacterCom target)
    {
        var way = target.transform.Position - body.transform.Position;
        return Maths.AngleBetween(Heading(way), Heading(way + target.characterRenderer.Aside - body.Aside));
    }

    /// <summary>Those who march away from the viewer all look past the same shoulder, on the side where foes will stand.</summary>
    float TurnToSide(CharacterRenderer body)
    {
        const float most = 150, other = 250;
        var away = Maths.Repeat(Place.Angles.Y + 180 - body.transform.Angles.Y, 360);
        return away is > most and < other ? away - most : 0;
    }

    /// <summary>Who runs to his place, or out of a danger, doesn't turn his back to the foes, or he would seem to flee.</summary>
    static float TurnToFoe(CharacterRenderer body, CharacterCom foe)
    {
        const float most = 45, behind = 140;
        var way = foe.transform.Position + foe.characterRenderer.Aside - body.transform.Position - body.Aside;
        var away = Maths.AngleBetween(body.transform.Angles.Y, Heading(way));
        // Who has begun to turn goes on the same way round.
        if (MathF.Abs(away) > behind && away * body.Turn < 0)
            away -= MathF.CopySign(360, away);
        return away - Math.Clamp(away, -most, most);
    }

    static float Heading(Vector3 way) => MathF.Atan2(way.X, way.Z) / Maths.ToRadians;

    void FindAll(Vector3 right, Vector3 ahead)
    {
        all.Clear();
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (fighter && fighter.Object.Active && fighter.characterHealth.isAlive && fighter.characterRenderer.MainRenderer)
                {
                    var spot = fighter.transform.Position;
                    var at = spot + fighter.characterRenderer.Aside;
                    var size = fighter.characterRenderer.Stature;
                    var home = new Vector2(Vector3.Dot(spot, right) * (1 + wider), Vector3.Dot(spot, ahead) * (1 - flatter));
                    all.Add((fighter.characterRenderer, new(Vector3.Dot(at, right), Vector3.Dot(at, ahead)), home, Vector2.Zero, size, Vector2.Zero));
                    Move(all.Count - 1, new(0, GiantsBack * (1 - flatter) * Math.Max(0, size / CharacterRenderer.FightSize - 1)));
                }
    }

    /// <summary>Moves the heroes' own places to an arc before a boss, and him towards them, so that all have a short way.</summary>
    void Surround(CharacterRenderer boss)
    {
        const float share = .7f;
        LineUp(boss);
        if (IndexOf(boss) is var his && his < 0)
            return;
        var middle = all[his].Home;
        var way = Vector2.Zero;
        for (var place = 0; place < arc.Count; place++)
        {
            var spot = all[IndexOf(arc[place])].Home - middle;
            way += (spot - InArc(place, spot.Length)) * (share / arc.Count);
        }
        for (var place = 0; place < arc.Count; place++)
        {
            var i = IndexOf(arc[place]);
            var spot = all[i].Home - middle;
            Move(i, way + InArc(place, spot.Length) - spot);
        }
        Move(his, way);
    }

    void LeaveArc()
    {
        const float standing = .1f;
        for (var i = arc.Count - 1; i >= 0; i--)
            if (IndexOf(arc[i]) < 0 || arc[i].characterControl.agent.Velocity.Length > standing)
                arc.RemoveAt(i);
    }

    int IndexOf(CharacterRenderer body)
    {
        for (var i = 0; i < all.Count; i++)
            if (ReferenceEquals(all[i].Body, body))
                return i;
        return -1;
    }

    /// <summary>Brings the heroes into the order in which they stand. Neighbours change places only when one has clearly passed the other.</summary>
    void LineUp(CharacterRenderer boss)
    {
        const float passing = .7f;
        for (var i = arc.Count - 1; i >= 0; i--)
            if (IndexOf(arc[i]) < 0)
                arc.RemoveAt(i);
        foreach (var (body, _, _, _, _, _) in all)
            if (body.characterState.union != boss.characterState.union && !arc.Contains(body))
                arc.Add(body);
        for (var i = 1; i < arc.Count; i++)
            if (Vector3.Dot(arc[i - 1].transform.Position - arc[i].transform.Position, Place.Right) > passing)
                (arc[i - 1], arc[i]) = (arc[i], arc[i - 1]);
    }

    /// <summary>The way from a boss to a place in the arc before him, which circles him slowly.</summary>
    /// <param name="reach">The hero's distance from him, beyond which he isn't shown.</param>
    Vector2 InArc(int place, float reach)
    {
        const float circling = 18, time = 22;
        // Equal distances from side to side, because those at the ends of equal angles would stand behind one another.
        var angle = arc.Count > 1 ? MathF.Asin(2f * place / (arc.Count - 1) - 1) : 0;
        angle += circling * Maths.ToRadians * MathF.Sin((float)(Time.Now / time % 1) * MathF.Tau);
        return Maths.MoveTowards(Vector2.Zero, new(MathF.Sin(angle) * Arc.X, -MathF.Cos(angle) * Arc.Y), reach);
    }

    /// <summary>How far so many fighters are a heap, as a share.</summary>
    float Heaped => Maths.Step(3, 8, all.Count);

    /// <summary>
    /// Moves the fighters' own places towards equal distances from side to side. The order stays, and so do the outermost, but a march is
    /// never narrower than all need to be seen, one beside another.
    /// </summary>
    void SpreadHeap()
    {
        var marches = IsMarch;
        var share = marches ? 1 : Evened * Heaped;
        if (share <= 0)
            return;
        var (left, right) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var (_, _, home, _, _, _) in all)
            (left, right) = (Math.Min(left, home.X), Math.Max(right, home.X));
        var (first, last) = (Rank(left), Rank(right));
        if (first == last)
            return;
        var room = App.Television ? 1.6f : 1.1f;
        var more = marches ? Math.Max(0, room * (all.Count - 1) - (right - left)) / 2 : 0;
        (left, right) = (left - more, right + more);
        // Nobody moves before all ranks are known.
        for (var i = 0; i < all.Count; i++)
            all[i] = all[i] with { Push = new((Maths.Blend(left, right, (Rank(all[i].Home.X) - first) / (last - first)) - all[i].Home.X) * share, 0) };
        for (var i = 0; i < all.Count; i++)
        {
            Move(i, all[i].Push);
            all[i] = all[i] with { Push = Vector2.Zero };
        }
    }

    void DeepenRow()
    {
        const float most = 1.6f;
        var (front, back) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var (_, _, home, _, _, _) in all)
            (front, back) = (Math.Min(front, home.Y), Math.Max(back, home.Y));
        if (front >= back)
            return;
        var more = (Math.Clamp(Deepened / (back - front), 1, most) - 1) * Heaped;
        for (var i = 0; i < all.Count; i++)
            Move(i, new(0, (all[i].Home.Y - (front + back) / 2) * more));
    }

    void Move(int i, Vector2 way) => all[i] = all[i] with { Home = all[i].Home + way, Moved = all[i].Moved + way };

    void DrawForemostIn()
    {
        if (Tapered <= 0)
            return;
        // How far in front of the middle it begins, and where it is full.
        const float near = 1, far = 3.5f;
        var middle = Vector2.Zero;
        foreach (var (_, _, home, _, _, _) in all)
            middle += home / all.Count;
        for (var i = 0; i < all.Count; i++)
        {
            var way = middle - all[i].Home;
            Move(i, new(way.X * Tapered * Maths.Step(near, far, way.Y), 0));
        }
    }

    void BowForemost()
    {
        if (Bowed <= 0)
            return;
        // How far in front of the middle it begins, and where it is full.
        const float near = 0, far = 1.5f;
        var middle = 0f;
        foreach (var (_, _, home, _, _, _) in all)
            middle += home.Y / all.Count;
        var center = Vector3.Dot(Place.Position, Place.Right);
        for (var i = 0; i < all.Count; i++)
        {
            var across = all[i].Home.X - center;
            Move(i, new(0, across * across * Bowed * Maths.Step(near, far, middle - all[i].Home.Y)));
        }
    }

    /// <summary>How many are on the left of a place, less those on its right. Who passes another changes ranks with him little by little.</summary>
    float Rank(float x)
    {
        const float passing = .7f;
        var rank = 0f;
        foreach (var (_, _, home, _, _, _) in all)
            rank += Math.Clamp((x - home.X) / passing, -1, 1);
        return rank;
    }

    /// <param name="whole">Whether the whole body stays inside, also in a view from near.</param>
    void KeepInside(int i, bool whole)
    {
        const float reach = .7f;
        var one = all[i];
        var seen = Place.ToLocal(one.Body.transform.Position + one.Body.Aside);
        var half = MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * App.Width / App.Height * seen.Z;
        var edge = Math.Min(half * (1 - 2 * Edge), whole ? half - reach * one.Size : half);
        if (MathF.Abs(seen.X) > edge)
            all[i] = one with { Push = new(Math.Clamp(seen.X, -edge, edge) - seen.X, 0) };
    }

    /// <summary>Stops somebody whom a blow throws over the edge. His head bends out farther than his feet.</summary>
    void Hold(CharacterRenderer body, Vector3 right)
    {
        const float reach = 1.2f;
        var head = Place.ToLocal(body.characterSkill.mountPointsDic[MountPointType.Head].Position);
        var edge = MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * App.Width / App.Height * head.Z - reach;
        if (MathF.Abs(head.X) > edge)
            body.Aside -= right * (head.X - MathF.CopySign(edge, head.X));
    }

    /// <summary>The way from one fighter to another behind him, from side to side as the viewer sees it past the first.</summary>
    Vector2 Way(Vector2 front, Vector2 back)
    {
        var way = back - front;
        return way with { X = way.X - way.Y * (back.X - eye.X) / (back.Y - eye.Y) };
    }

    /// <summary>Pushes two fighters apart by the shorter way, sideways or in depth, if the front one hides the face of the other.</summary>
    void KeepApart(int i, int j)
    {
        var (front, back) = all[i].Home.Y <= all[j].Home.Y ? (i, j) : (j, i);
        var (a, b) = (all[front], all[back]);
        var way = Way(a.At, b.At);
        // Who has the stage leaps, and is seen down to his feet.
        var (leaps, isStaged) = (HighLightCamera.Shows(a.Body), HighLightCamera.Shows(b.Body));
        var (bending, over) = a.Body.Side != b.Body.Side || leaps || isStaged ? (Bending, BendingOver) : (0, 0);
        var (sizeOfA, sizeOfB) = (a.Size * a.Body.Growth, b.Size * b.Body.Growth);
        var across = Beside * (sizeOfA + sizeOfB) / 2 / CharacterRenderer.FightSize + bending - MathF.Abs(way.X);
        var (top, chin) = (sizeOfA * (leaps ? TopInLeap : Top), isStaged ? 0 : sizeOfB * Chin);
        var deep = (top - chin) * (b.At.Y - eye.Y) / (Place.Position.Y - chin) + over - way.Y;
        if (across <= 0 || deep <= 0)
            return;
        // The way and its direction are chosen from their spots. From where others have pushed them, they would get stuck in front of one
        // another, or past each other's spots, to which both want to return.
        var home = Way(a.Home, b.Home);
        var width = across + MathF.Abs(way.X);
        var push = (width - MathF.Abs(home.X)) * (isStaged ? 1 : Staggered) <= deep + way.Y - home.Y ? new Vector2((way.X + home.X < 0 ? -width : width) - way.X, 0) : new(0, deep);
        // Giants hardly give way, and newcomers do so alone.
        var (weightOfA, weightOfB) = (Weight(a.Body, sizeOfA), Weight(b.Body, sizeOfB));
        var share = a.Body.HasRoom == b.Body.HasRoom ? weightOfB / (weightOfA + weightOfB) : a.Body.HasRoom ? 0 : 1;
        all[front] = a with { Push = a.Push - push * share };
        all[back] = b with { Push = b.Push + push * (1 - share) };
    }

    static float Weight(CharacterRenderer body, float size) => size * size * (HighLightCamera.Shows(body) ? StageWeight : 1);
}
