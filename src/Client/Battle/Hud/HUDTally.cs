namespace Game;

/// <summary>What a fighter loses or gains within a moment, shown as one number that counts on in its place.</summary>
sealed class HUDTally
{
    /// <summary>The seconds after which the next hit begins a new number, and the pause after which it does so earlier.</summary>
    const float Moment = 1.2f, Pause = .6f;

    HUDText? text;
    double begun;
    double last = double.NegativeInfinity;

    public float Sum { get; private set; }

    /// <summary>Whether a critical hit is part of the number, which then shows it.</summary>
    public bool IsCritical { get; private set; }

    public void Add(float value, bool isCritical)
    {
        if (Time.Now - last > Pause || Time.Now - begun > Moment)
        {
            Sum = 0;
            text = null;
            begun = Time.Now;
            IsCritical = false;
        }
        if (isCritical && !IsCritical)
        {
            IsCritical = true;
            if (IsShown) // The number goes on in the look of a critical one.
                Pool.ReleaseHUD(text!.Object);
        }
        last = Time.Now;
        Sum += value;
    }

    /// <summary>Whether the latest hit came from the one who has the stage.</summary>
    public bool IsOfStage { get; set; }

    bool IsShown => text && ReferenceEquals(text.Tally, this);

    public void Show(SceneObject template, Place target, string number, int size, bool givesWay)
    {
        if (IsShown)
            text!.CountOn(number, size);
        else
            text = HUDText.Spawn(template, target, number, size, givesWay, this);
    }
}
