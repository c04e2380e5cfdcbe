namespace GameUI;

/// <summary>
/// Slides the town's bars out of the picture while its screen is open and no dialog but the pause lies over it, or only while a <see cref="QuietPage"/> is quiet.
/// </summary>
public sealed class TownBarsAway : Component
{
    /// <summary>Seconds of the slide.</summary>
    const float Duration = .35f;

    /// <summary>Farther than the bars reach into the picture.</summary>
    const float Far = 300;

    public bool Quietly;

    float topAway, bottomAway;

    static Vector2 Up => new(0, Far);
    static Vector2 Aside => App.Television ? new(-Far, 0) : new(0, -Far);

    protected override void OnDisabled()
    {
        Put(TopBoard.instance, Up, topAway = 0);
        Put(BottomBoard.instance, Aside, bottomAway = 0);
    }

    protected override void OnFrame() => Follow();

    internal void Follow()
    {
        Follow(TopBoard.instance, Up, ref topAway);
        Follow(BottomBoard.instance, Aside, ref bottomAway);
    }

    /// <summary>A refresh shows all parts of the open screen again, so a bar that is away already is put there each frame.</summary>
    void Follow(BaseItem? bar, Vector2 way, ref float away)
    {
        var wanted = UI.Dialog.CurrentDialog is UIType.None or UIType.Dialog_Pause ? 1 : 0;
        away = !Quietly ? Maths.MoveTowards(away, wanted, Time.RealDelta / Duration) : bar ? QuietPage.Away(bar.Object, 0) : 0;
        Put(bar, way, away);
    }

    /// <summary>What is out of the picture must not have the focus. A quiet page keeps the bar that has it.</summary>
    void Put(BaseItem? bar, Vector2 way, float away)
    {
        if (!bar)
            return;
        ((RectPlace)bar.Place).AnchoredPosition = way * Maths.Step(0, 1, away);
        if (!Quietly && bar.State == BaseItem.StateEnum.Show)
            bar.Object.Active = away < 1;
    }
}
