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

    public void Add(float value)
    {
        if (Time.Now - last > Pause || Time.Now - begun > Moment)
        {
            Sum = 0;
            text = null;
            begun = Time.Now;
        }
        last = Time.Now;
        Sum += value;
    }

    public void Show(SceneObject template, Place target, string number, int size, bool givesWay)
    {
        if (text && ReferenceEquals(text.Tally, this))
            text.CountOn(number, size);
        else
            text = HUDText.Spawn(template, target, number, size, givesWay, this);
    }
}
