namespace GameUI;

/// <summary>A hero icon that flies from one place on the screen to another.</summary>
public class CommonHeroFlyItem : Component
{
    public CommonHeroIconBase heroIcon;
    public TweenPosition tweenPosition;

    Action? onDone;

    public void SetData(HeroInfo hero)
    {
        tweenPosition.World = true;
        heroIcon.SetData(hero);
        tweenPosition.Active = false;
    }

    /// <summary>Starts the flight between two world positions.</summary>
    public void SetPos(Vector3 oriPos, Vector3 disPos, Action? onDone)
    {
        this.onDone = onDone;
        Place.Position = oriPos;
        tweenPosition.From = oriPos;
        tweenPosition.To = disPos;
        tweenPosition.Reset();
        tweenPosition.Active = true;
        tweenPosition.Play();
    }

    public void Finish() => onDone?.Invoke();
}
