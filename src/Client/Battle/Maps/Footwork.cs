namespace Game;

/// <summary>
/// Lets fighters leave their places in the lines for a while, as the picture shows it. Before a wave, who strikes from near leaps to his victim, and
/// afterwards often to the place of a comrade, who has meanwhile taken his own. All others step to and fro.
/// </summary>
sealed class Footwork(BattleLine ours, BattleLine theirs)
{
    /// <summary>
    /// How many of a side are away at once, and the seconds that they stay with their victims or at home. One sees two sides and between them a pair or two
    /// who trade blows.
    /// </summary>
    const int MostAway = 1;
    static readonly (float Least, float Most) away = (1.3f, 2.1f), atHome = (.9f, 2.2f);

    /// <summary>Where a fighter may stand beside his victim, so that his weapon just meets him, and how far he steps from his place.</summary>
    static readonly Vector2[] beside = [new(1.9f, .5f), new(1.9f, -.5f), new(1.9f, 1.2f), new(1.9f, -1.2f), new(2.3f, 0)];

    /// <summary>
    /// The same in a high picture. They fight on the ground between both sides, so that nobody stands among his foes, and the columns beside a pair
    /// stay free.
    /// </summary>
    static readonly Vector2[] before = [new(.5f, 2.1f), new(1.5f, 1.4f)];
    static Vector2 Step => !App.Television ? new(.28f, .6f) : new(.7f, .6f);

    /// <summary>How far from the middle the picture has room for fighters.</summary>
    static float HalfCourt => App.Television ? 5.5f : 2.1f;

    readonly List<Act> acts = [];

    sealed class Act(CharacterRenderer body)
    {
        public readonly CharacterRenderer Body = body;

        /// <summary>To whom he has leapt.</summary>
        public CharacterRenderer? Victim;

        /// <summary>His place in the line.</summary>
        public Vector2 Place;

        /// <summary>How far he stands from there or from his victim, and until when.</summary>
        public Vector2 Way;
        public double Until = Time.Now + RandomStream.Looks.Range(0, atHome.Most);

        public bool IsAway => !ReferenceEquals(Victim, null);
    }

    /// <param name="crowd">Knows who would hide another.</param>
    public void Lead(Span<CrowdMember> all, Crowd crowd)
    {
        for (var i = acts.Count - 1; i >= 0; i--)
            if (CrowdMember.IndexOf(all, acts[i].Body) < 0)
                acts.RemoveAt(i);
        foreach (var member in all)
            if (ActOf(member.Body) is null)
                acts.Add(new(member.Body));
        foreach (var act in acts)
            if (act.IsAway && CrowdMember.IndexOf(all, act.Victim!) < 0)
                (act.Victim, act.Way) = (null, default);
        foreach (var act in acts)
        {
            ref var member = ref all[CrowdMember.IndexOf(all, act.Body)];
            act.Place = member.Home;
            if (!act.IsAway)
                member.Home += act.Way;
        }
        foreach (var act in acts)
            if (act.IsAway)
            {
                all[CrowdMember.IndexOf(all, act.Body)].Home = all[CrowdMember.IndexOf(all, act.Victim!)].Home + act.Way;
                (act.Body.Rival, act.Victim!.Rival) = (act.Victim, act.Body);
            }
        // Nobody leaves while somebody has the stage.
        if (!HighLightCamera.IsTaken)
            foreach (var act in acts)
                if (Time.Now >= act.Until && !act.Body.characterState.IsCurrentState(CharacterFSM.State.Skill))
                    Choose(act, all, crowd);
    }

    void Choose(Act act, Span<CrowdMember> all, Crowd crowd)
    {
        // Comrades hide one another while they change places, above all in a wide picture.
        var changing = App.Television ? .25f : .6f;
        var (looks, body) = (RandomStream.Looks, act.Body);
        var member = all[CrowdMember.IndexOf(all, body)];
        var victim = act.IsAway ? null : VictimOf(act);
        if (victim && FreeSpot(act.Place, member, all[CrowdMember.IndexOf(all, victim!)], all, crowd) is { } way)
        {
            (act.Victim, act.Way) = (victim, way);
            act.Until = Time.Now + looks.Range(away.Least, away.Most);
            if (looks.Value < changing)
                (body.IsOurs ? ours : theirs).Exchange(body, looks, comrade => ActOf(comrade) is { IsAway: false } && crowd.IsWayFree(comrade, act.Place, body));
            return;
        }
        (act.Victim, act.Way) = (null, default);
        act.Until = Time.Now + looks.Range(atHome.Least, atHome.Most);
        var aside = new Vector2(looks.Range(-Step.X, Step.X), looks.Range(-Step.Y, Step.Y));
        if (body.characterState.IsCurrentState(CharacterFSM.State.Attack) && crowd.IsFree(act.Place + aside, member))
            act.Way = aside;
    }

    /// <summary>The way from a victim to the spot beside him that is nearest to a fighter's own side, among those where neither hides anybody.</summary>
    Vector2? FreeSpot(Vector2 place, CrowdMember member, CrowdMember victim, Span<CrowdMember> all, Crowd crowd)
    {
        // How far from the middle the ground between two teams reaches, and how far past it somebody goes towards his foes.
        const float between = 1.4f, past = .5f;
        var (middle, least) = (Vector2.Zero, float.PositiveInfinity);
        foreach (var other in all)
            middle += other.Home / all.Length;
        Vector2? best = null;
        foreach (var spot in !App.Television ? before : beside)
            for (var side = -1; side <= 1; side += 2)
            {
                var way = new Vector2(spot.X * side, !App.Television && member.Body.IsOurs ? -spot.Y : spot.Y);
                var at = victim.Home + way;
                var off = at - middle;
                if ((App.Television ? off.X : off.Y) * (member.Body.IsOurs ? 1 : -1) > past)
                    continue;
                if (MathF.Abs(off.X) > HalfCourt || !App.Television && MathF.Abs(off.Y) > between)
                    continue;
                if ((at - place).Length is var far && far < least && crowd.IsFree(at, member) && crowd.IsWayFree(member.Body, at))
                    (best, least) = (way, far);
            }
        return best;
    }

    /// <summary>Whom he may leap to now. Only one goes to each, and nobody to one who is away himself.</summary>
    CharacterRenderer? VictimOf(Act act)
    {
        var body = act.Body;
        var (attack, side) = (body.characterAttack, body.IsOurs);
        if (attack.attackTarget is var target && !target || !body.characterState.IsCurrentState(CharacterFSM.State.Attack) || !attack.AttackSlots[0].Shift)
            return null;
        var victim = target!.characterRenderer;
        var count = 0;
        foreach (var other in acts)
        {
            if (other.Victim == victim || other.Victim == body || other.Body == victim && other.IsAway)
                return null;
            if (other.IsAway && other.Body.IsOurs == side)
                count++;
        }
        return count < MostAway && ActOf(victim) is not null ? victim : null;
    }

    Act? ActOf(CharacterRenderer body)
    {
        foreach (var act in acts)
            if (ReferenceEquals(act.Body, body))
                return act;
        return null;
    }
}
