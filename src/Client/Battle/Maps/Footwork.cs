namespace Game;

/// <summary>
/// Lets fighters leave their places in the lines for a while, as the picture shows it. Who strikes from near leaps to his victim, and afterwards often to
/// the place of a comrade, who has meanwhile taken his own. All others step to and fro.
/// </summary>
sealed class Footwork(BattleLine ours, BattleLine theirs)
{
    /// <summary>How many of a side are away at once, and the seconds that they stay with their victims or at home.</summary>
    const int MostAway = 2;
    static readonly (float Least, float Most) away = (1.3f, 2.1f), atHome = (.9f, 2.2f);

    /// <summary>How far a fighter stands from his victim, so that his weapon just meets him, and how far he steps from his place.</summary>
    static readonly Vector2 beside = App.Television ? new(1.9f, .5f) : new(1.9f, .4f), step = new(.7f, .6f);

    /// <summary>How far from the middle the picture has room for fighters.</summary>
    static float HalfCourt => App.Television ? 5.5f : 3.8f;

    readonly List<Act> acts = [];

    sealed class Act(CharacterRenderer body)
    {
        public readonly CharacterRenderer Body = body;

        /// <summary>To whom he has leapt.</summary>
        public CharacterRenderer? Victim;

        /// <summary>How far he stands from there, or from his place in the line, and until when.</summary>
        public Vector2 Way;
        public double Until = Time.Now + RandomStream.Looks.Range(0, atHome.Most);

        public bool IsAway => !ReferenceEquals(Victim, null);
    }

    public void Lead(Span<CrowdMember> all)
    {
        for (var i = acts.Count - 1; i >= 0; i--)
            if (IndexOf(all, acts[i].Body) < 0)
                acts.RemoveAt(i);
        foreach (var member in all)
            if (ActOf(member.Body) is null)
                acts.Add(new(member.Body));
        foreach (var act in acts)
            if (act.IsAway && IndexOf(all, act.Victim!) < 0)
                (act.Victim, act.Way) = (null, default);
        // Nobody leaves while somebody has the stage.
        if (!HighLightCamera.IsTaken)
            foreach (var act in acts)
                if (Time.Now >= act.Until && !act.Body.characterState.IsCurrentState(CharacterFSM.State.Skill))
                    Choose(act, all);
        foreach (var act in acts)
            if (!act.IsAway)
                all[IndexOf(all, act.Body)].Home += act.Way;
        foreach (var act in acts)
            if (act.IsAway)
                all[IndexOf(all, act.Body)].Home = all[IndexOf(all, act.Victim!)].Home + act.Way;
    }

    void Choose(Act act, Span<CrowdMember> all)
    {
        // In a wide picture comrades hide one another while they change places.
        var changing = App.Television ? .35f : 1;
        var (looks, body) = (RandomStream.Looks, act.Body);
        var victim = act.IsAway ? null : VictimOf(act);
        act.Victim = victim;
        if (!victim)
        {
            act.Way = body.characterState.IsCurrentState(CharacterFSM.State.Attack) ? new(looks.Range(-step.X, step.X), looks.Range(-step.Y, step.Y)) : default;
            act.Until = Time.Now + looks.Range(atHome.Least, atHome.Most);
            return;
        }
        var line = IsOurs(body) ? ours : theirs;
        if (looks.Value < changing)
            line.Exchange(body, looks, comrade => ActOf(comrade) is { IsAway: false });
        var (at, from) = (all[IndexOf(all, victim!)].Home, all[IndexOf(all, body)].At);
        Vector2 left = new(-beside.X, MathF.CopySign(beside.Y, from.Y - at.Y)), right = left with { X = beside.X };
        act.Way = Room(at + left, all, body, victim!) > Room(at + right, all, body, victim!) ? left : right;
        act.Until = Time.Now + looks.Range(away.Least, away.Most);
    }

    /// <summary>How far the nearest of all others, or the edge of the picture, is from where he would strike.</summary>
    static float Room(Vector2 at, Span<CrowdMember> all, CharacterRenderer body, CharacterRenderer victim)
    {
        var (least, middle) = (float.PositiveInfinity, 0f);
        foreach (var member in all)
        {
            middle += member.Home.X / all.Length;
            if (member.Body != body && member.Body != victim)
                least = Math.Min(least, (member.Home - at).Length);
        }
        return Math.Min(least, HalfCourt - MathF.Abs(at.X - middle));
    }

    /// <summary>Whom he may leap to now. Only one goes to each, and nobody to one who is away himself.</summary>
    CharacterRenderer? VictimOf(Act act)
    {
        var body = act.Body;
        var (attack, side) = (body.characterAttack, IsOurs(body));
        if (attack.attackTarget is var target && !target || !body.characterState.IsCurrentState(CharacterFSM.State.Attack) || !attack.AttackSlots[0].Shift)
            return null;
        var victim = target!.characterRenderer;
        var count = 0;
        foreach (var other in acts)
        {
            if (other.Victim == victim || other.Victim == body || other.Body == victim && other.IsAway)
                return null;
            if (other.IsAway && IsOurs(other.Body) == side)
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

    static bool IsOurs(CharacterRenderer body) => body.characterState.union == CharacterUnion.Union_2;

    static int IndexOf(Span<CrowdMember> all, CharacterRenderer body)
    {
        for (var i = 0; i < all.Length; i++)
            if (ReferenceEquals(all[i].Body, body))
                return i;
        return -1;
    }
}
