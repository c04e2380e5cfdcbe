namespace GameUI;

/// <summary>Slides the town's bars out of the picture while its screen is open and no dialog lies over it.</summary>
public sealed class TownBarsAway : Component
{
    /// <summary>Seconds of the slide.</summary>
    const float Duration = .35f;

    /// <summary>Farther than the bars reach into the picture.</summary>
    const float Far = 300;

    float away;

    protected override void OnDisabled() => Put(0);

    protected override void OnFrame()
    {
        var wanted = UI.Dialog.CurrentDialog == UIType.None ? 1 : 0;
        if (away != wanted)
            Put(Maths.MoveTowards(away, wanted, Time.RealDelta / Duration));
    }

    void Put(float away)
    {
        this.away = away;
        var far = Maths.Step(0, 1, away) * Far;
        Put(TopBoard.instance, new(0, far));
        Put(BottomBoard.instance, App.Television ? new(-far, 0) : new(0, -far));
    }

    /// <summary>What is out of the picture must not have the focus.</summary>
    void Put(BaseItem? bar, Vector2 at)
    {
        if (!bar)
            return;
        ((RectPlace)bar.Place).AnchoredPosition = at;
        if (bar.State == BaseItem.StateEnum.Show)
            bar.Object.Active = away < 1;
    }
}
