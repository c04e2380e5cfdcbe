namespace GameUI;

/// <summary>A finger that shows a drag. The tween that moves it stands on a child.</summary>
public sealed class HelpFingerSlide : Component
{
    TweenPosition tp = null!;

    protected override void OnCreated()
    {
        tp = Object.GetBelow<TweenPosition>(hidden: true)!;
        tp.World = true;
    }

    protected override void OnEnabled() => tp.From = tp.To = Vector3.Zero;
    protected override void OnDisabled() => tp.Active = false;

    /// <summary>Slides between two points of the world.</summary>
    public void SetPositon(Vector3 from, Vector3 to)
    {
        tp.World = true;
        tp.From = from;
        tp.To = to;
        if (tp.Active)
            return;
        tp.Reset();
        tp.Play();
    }

    public void CloseWorldSpace() => tp.World = false;
}
