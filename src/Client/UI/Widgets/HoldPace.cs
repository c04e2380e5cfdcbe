namespace GameUI;

/// <summary>Times the repeats of a held button, which come faster and faster: the wait between two is 1 / speed² seconds.</summary>
sealed class HoldPace
{
    float useSpeed;
    float useTime;
    float addSpeed;
    bool isHeld;

    public void Start(float minSpeed)
    {
        isHeld = true;
        useTime = 0;
        useSpeed = minSpeed;
    }

    public void Stop() => isHeld = false;

    /// <summary>Advances by one frame and returns whether a repeat is due.</summary>
    /// <param name="addTime">Seconds in which the speed nears its maximum.</param>
    public bool Advance(float maxSpeed, float addTime)
    {
        if (!isHeld)
            return false;
        useSpeed = Maths.Smooth(useSpeed, maxSpeed, ref addSpeed, addTime);
        if (useTime < 1 / useSpeed)
        {
            useTime += useSpeed * Time.Delta;
            return false;
        }
        useTime = 0;
        return Pointers.HasActed = true;
    }
}
