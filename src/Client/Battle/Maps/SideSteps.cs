namespace Game;

/// <summary>
/// Lets who still hides another in a <see cref="Crowd"/>, or is hidden, step to a free spot nearby. Where the court or the picture ends, or somebody has
/// the stage, pushing them apart only presses them against others.
/// </summary>
sealed class SideSteps(Crowd crowd)
{
    /// <summary>How much of somebody may be covered before he steps aside, by how much less it has to be there, and what a way of 1 counts against it.</summary>
    const float Bearable = .07f, Gain = .06f, Effort = .042f;

    /// <summary>The seconds for which somebody stays where he has stepped.</summary>
    const float Calm = .9f;

    /// <summary>How many lengths they step at most from side to side, and who strikes beside his victim. In depth it is half as many.</summary>
    const int Most = 4, MostAtVictim = 1;
    static readonly Vector2 length = new(.6f, .8f);

    readonly List<Step> steps = [];

    sealed class Step(CharacterRenderer body)
    {
        public readonly CharacterRenderer Body = body;
        public Vector2 Way;
        public double Until;
    }

    public void Clear() => steps.Clear();

    public void Take(Span<CrowdMember> all)
    {
        for (var i = steps.Count - 1; i >= 0; i--)
            if (CrowdMember.IndexOf(all, steps[i].Body) < 0 || IsFirm(steps[i].Body))
                steps.RemoveAt(i);
        foreach (var step in steps)
            all[CrowdMember.IndexOf(all, step.Body)].Home += step.Way;
        foreach (ref var member in all)
        {
            var step = StepOf(member.Body);
            if (IsFirm(member.Body) || (step is null ? crowd.Covered(member.Home, member) <= Bearable : Time.Now < step.Until))
                continue;
            var taken = step?.Way ?? default;
            var place = member.Home - taken;
            var way = Choose(member, place, taken);
            if (way == taken)
                continue;
            member.Home = place + way;
            if (step is null)
                steps.Add(step = new(member.Body));
            (step.Way, step.Until) = (way, Time.Now + Calm);
        }
        steps.RemoveAll(static step => step.Way == default && Time.Now >= step.Until);
    }

    /// <summary>Others make room for giants and for who has the stage.</summary>
    static bool IsFirm(CharacterRenderer body) => body.IsGiant || HighLightCamera.Shows(body);

    /// <param name="place">Where he would stand without a step.</param>
    /// <param name="taken">The step that he has taken.</param>
    Vector2 Choose(in CrowdMember member, Vector2 place, Vector2 taken)
    {
        if (taken != default && crowd.Covered(place, member) <= Bearable / 2)
            return default;
        var covered = crowd.Covered(place + taken, member);
        if (covered <= Bearable)
            return taken;
        var (best, least) = (taken, covered + taken.Length * Effort - Gain);
        var most = member.Body.Rival ? MostAtVictim : Most;
        for (var across = -most; across <= most; across++)
            for (var deep = -most / 2; deep <= most / 2; deep++)
            {
                var way = new Vector2(across, deep) * length;
                var effort = way.Length * Effort;
                if (effort < least && crowd.IsOpen(place + way, member) && crowd.Covered(place + way, member) + effort is var cost && cost < least)
                    (best, least) = (way, cost);
            }
        return best;
    }

    Step? StepOf(CharacterRenderer body)
    {
        foreach (var step in steps)
            if (ReferenceEquals(step.Body, body))
                return step;
        return null;
    }
}
