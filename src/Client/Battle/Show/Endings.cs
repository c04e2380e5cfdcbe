namespace Game;

/// <summary>Shows what comes of a fight when one has seen all else: those rest who have fallen while others fight on, and the winners cheer.</summary>
sealed class Endings(Director director)
{
    /// <summary>For how many seconds one first sees whoever has decided the fight.</summary>
    const float Honoured = .5f;

    bool? isWon;

    /// <summary>Whether the own team has fallen, while others fight on.</summary>
    bool rests;

    /// <summary>Whether the fight is over for the rules, and whether it is at least for the own team.</summary>
    public bool AreDue => isWon is { };
    public bool IsDecided => AreDue || rests;

    public void OnEnd(bool isWon) => this.isWon = isWon;
    public void OnRest() => rests = true;
    public void Forget() => (isWon, rests) = (null, false);

    public void Advance()
    {
        if (rests)
            LetRest();
        if (isWon is { } won)
            ShowWinners(won);
    }

    /// <summary>Those who have fallen sit at the edge of the court until they come back.</summary>
    void LetRest()
    {
        (rests, var seat) = (false, 0);
        var seats = director.Stage.Seats;
        foreach (var actor in director.Cast)
            if (!actor.IsAlive && actor is { IsOurs: true, IsGuest: false } && seat < seats.Count)
            {
                actor.Mark = seats[seat++];
                actor.Go(null); // One sees him leap there from where he has fallen.
                actor.Play(new Rest(AnimationClip.For(actor.Look, "slump")!));
            }
    }

    void ShowWinners(bool isWon)
    {
        if ((director.Last?.Of(isWon) is { IsAlive: true } striker ? striker : director.Fresh(isWon)) is not { } victor)
            return; // The time was up between two waves.
        var (place, places) = (0, director.Stage.Winners);
        director.Now = new(BeatKind.Victory, victor, victor, Honoured);
        foreach (var actor in director.Cast.OrderBy(actor => actor == victor ? 0 : 1))
        {
            actor.Appear(actor.IsOurs == isWon && actor.IsAlive && place < places.Count ? places[place++] : null);
            actor.Play(new Rejoice(actor.ClipOf("show")));
            foreach (var effect in actor.Body.Object.GetAllBelow<BuffEffect>()) // From near, it would hide him.
                effect.Object.Active = false;
        }
    }
}
