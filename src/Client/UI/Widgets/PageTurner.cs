namespace GameUI;

/// <summary>Lets the pages of a carousel turn by themselves.</summary>
sealed class PageTurner(Component carousel, Action turn)
{
    const float PageSeconds = 3, PauseSeconds = 5;

    DelayedCall? turning;

    public void Start() => Turn(after: PageSeconds);

    /// <summary>Gives a player who has pressed the page some time to look at it.</summary>
    public void Rest()
    {
        if (turning != null)
            Turn(after: PauseSeconds);
    }

    public void Stop()
    {
        turning?.Cancel();
        turning = null;
    }

    void Turn(float after)
    {
        turning?.Cancel();
        turning = carousel.CallLater(turn, after, every: PageSeconds);
    }
}
