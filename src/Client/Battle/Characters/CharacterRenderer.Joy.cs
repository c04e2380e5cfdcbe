namespace Game;

/// <summary>How a fighter stands in the last blow of a fight, and how he rejoices.</summary>
public partial class CharacterRenderer
{
    /// <summary>Until when he looks at the viewer and rejoices.</summary>
    internal double RejoicesUntil { get; private set; } = double.NegativeInfinity;

    /// <summary>Lets him be seen at the end of the fight's last blow, or wait until he rejoices. He has his place and is turned to it.</summary>
    internal void ShowLastBlow(CharacterRenderer fallen, bool strikes)
    {
        const float step = .4f, untilFaceShows = .3f, untilJoy = 2;
        GameModeBase.ComeToRest(characterState);
        LetGo();
        RecallBlow(); // All have been given new places.
        if (MainRenderer is Figure figure)
        {
            (figure.Stride, figure.Shift, figure.Lean) = (strikes ? step : 0, default, default);
            (figure.Held, figure.Blow, figure.Risen, figure.Catching) = (0, default, 0, 0); // He would stay as a blow has just stopped him.
            (figure.Watched, figure.Victim, figure.Calm) = (fallen.Face, strikes ? fallen.MainRenderer as Figure : null, 0);
            figure.Expression = "ready"; // He may still have been in pain.
            figure.EndAct();
        }
        var animator = characterState.animator;
        animator.Active = false; // He may still want to run or strike.
        animator.Set("run", false);
        animator.Set("attack", false);
        animator.Play(strikes ? "finish" : "stand");
        animator.Speed = strikes ? 0 : 1;
        Feel(strikes ? "fierce" : "stern", untilJoy);
        animator.Advance(untilFaceShows);
    }

    /// <summary>He rejoices in his own way, also while the fight is still slow.</summary>
    internal void BeginJoy()
    {
        const float raising = .2f, begun = .12f;
        EndStrike();
        RejoicesUntil = Time.Now + GameManager.ins.delayTime - GameManager.ins.rejoicingDelay; // Then the heroes may go on.
        var animator = characterState.animator;
        animator.GameTime = false;
        animator.Fade("triumph", raising);
        animator.Advance(begun); // Until then his face is that of his stroke, and any face stays until it has been read.
    }

    internal void EndStrike()
    {
        var animator = characterState.animator;
        if (!animator.Active)
        {
            LetGo();
            StandUp();
            Forget(); // He would stay fierce for as long as he has stood still.
        }
        animator.Set("attack", false);
        (animator.Speed, animator.Active) = (1, true);
    }
}
