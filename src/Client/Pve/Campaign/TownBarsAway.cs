namespace GameUI;

/// <summary>Slides the town's bars out of the picture while its screen is open and no dialog lies over it, or only while a <see cref="QuietPage"/> is quiet.</summary>
public sealed class TownBarsAway : Component
{
    /// <summary>Seconds of the slide.</summary>
    const float Duration = .35f;

    /// <summary>Farther than the bars reach into the picture.</summary>
    const float Far = 300;

    public bool Quietly;

    float away;

    protected override void OnDisabled() => Put(0);

    protected override void OnFrame() => Follow();

    internal void Follow()
    {
        var wanted = UI.Dialog.CurrentDialog == UIType.None ? 1 : 0;
        var next = Quietly ? QuietPage.Away(0) : Maths.MoveTowards(away, wanted, Time.RealDelta / Duration);
        if (away != next)
            Put(next);
    }

    void Put(float away)
    {
        this.away = away;
        var far = Maths.Step(0, 1, away) * Far;
        Put(TopBoard.instance, new(0, far));
        Put(BottomBoard.instance, App.Television ? new(-far, 0) : new(0, -far));
    }

    /// <summary>What is out of the picture must not have the focus. A quiet page comes back with the next key.</summary>
    void Put(BaseItem? bar, Vector2 at)
    {
        if (!bar)
            return;
        ((RectPlace)bar.Place).AnchoredPosition = at;
        if (!Quietly && bar.State == BaseItem.StateEnum.Show)
            bar.Object.Active = away < 1;
    }
}
