namespace Game;

/// <summary>
/// While the own team rests, lets one hero of other players after another leap to the world boss, now to his left side and now to his right one, strike him
/// there from near and leap back. It is only shown so: they strike from their spots.
/// </summary>
sealed class BossRaid
{
    /// <summary>The seconds that somebody stays there, and those until the next one goes.</summary>
    static readonly (float Least, float Most) away = (1.5f, 2.3f), atHome = (.5f, 1.3f);

    /// <summary>The spots beside the boss, the best first. Nobody stands before his legs, where neither of both could be told.</summary>
    static readonly Vector2[] spots = App.Television
        ? [new(1.7f, -.6f), new(1.9f, -.2f), new(1.9f, -1), new(2.2f, -.6f)]
        : [new(2, -1), new(2.1f, -.5f), new(2.2f, -1.5f), new(2.3f, .1f), new(2.5f, -.3f)];

    /// <summary>-1 for the boss's left side in the picture, 1 for the right one.</summary>
    int side = 1;
    CharacterRenderer? body;
    Vector2 way;
    double until = Time.Now + atHome.Most;

    bool IsOut => !ReferenceEquals(body, null);

    /// <param name="boss">Where the boss is shown.</param>
    public void Lead(Span<CrowdMember> all, Vector2 boss)
    {
        var looks = RandomStream.Looks;
        var place = IndexOf(all);
        // Nobody comes or goes while somebody has the stage.
        if (Time.Now >= until && !HighLightCamera.IsTaken)
        {
            var rests = IsOut;
            body = null;
            place = rests ? -1 : Choose(all, boss);
            until = Time.Now + (place < 0 ? looks.Range(atHome.Least, atHome.Most) : looks.Range(away.Least, away.Most));
        }
        if (place >= 0)
            all[place].Home = boss + way;
    }

    /// <summary>Finds somebody on the other side than last time who strikes from near, for whom there is room beside the boss.</summary>
    int Choose(Span<CrowdMember> all, Vector2 boss)
    {
        side = -side;
        var first = RandomStream.Looks.Range(0, all.Length);
        for (var i = 0; i < all.Length; i++)
        {
            var place = (first + i) % all.Length;
            var member = all[place];
            if (!BossCourt.IsGuest(member.Body) || member.Body.StaysOutside || (member.Home.X - boss.X) * side < 0
                || !member.Body.characterState.IsCurrentState(CharacterFSM.State.Attack) || !member.Body.characterAttack.AttackSlots[0].Shift)
                continue;
            foreach (var spot in spots)
                if (spot with { X = spot.X * side } is var step && IsFree(all, boss + step, member))
                {
                    (body, way) = (member.Body, step);
                    return place;
                }
        }
        return -1;
    }

    static bool IsFree(Span<CrowdMember> all, Vector2 spot, in CrowdMember member)
    {
        const float beside = 1.2f, deep = 2;
        foreach (var other in all)
            if (other.Body != member.Body && !other.Body.IsGiant && other.Home - spot is var way && MathF.Abs(way.X) < beside && MathF.Abs(way.Y) < deep)
                return false;
        return true;
    }

    int IndexOf(Span<CrowdMember> all)
    {
        for (var i = 0; i < all.Length; i++)
            if (ReferenceEquals(all[i].Body, body))
                return i;
        return -1;
    }
}
