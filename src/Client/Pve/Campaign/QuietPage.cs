using Game;
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// Leaves the picture to a fight while the player only watches it. What he could press next without looking for it stays: the panel on which
/// the mouse or the focus rests, and the page's main button, which lies in no panel. The first touch brings back the others, and does what
/// it does when one sees them. It stands beside the page's <see cref="FightRoom"/>.
/// </summary>
public sealed class QuietPage : Component
{
    /// <summary>Seconds for which the panels are seen before they go, long enough to read the task.</summary>
    const float Patience = 8;

    /// <summary>Seconds in which all panels go, and come back.</summary>
    const float Leaving = 1.6f, Returning = .15f;

    /// <summary>The share of that time in which one panel goes.</summary>
    const float OneLeaves = .45f;

    static float away;

    /// <summary>What was under the mouse, or had the focus, when the panels began to leave.</summary>
    static SceneObject? atHand;

    /// <summary>The fight's room without the panels, like that of <see cref="FightRoom"/>.</summary>
    public float Left, Right, Bottom, Top, Ceiling;

    FightRoom room = null!;
    double coveredAt;
    (float Left, float Right, float Bottom, float Top, float Ceiling) usual;

    /// <summary>Whether all panels are in their places.</summary>
    internal static bool IsWhole => away == 0;

    /// <summary>Whether the player doesn't see where a press would lead.</summary>
    public static bool IsQuiet => IsAway && FocusFingerTip.PlayerWatches;

    /// <summary>Whether most of the panels can't be seen.</summary>
    static bool IsAway => away > .5f;

    /// <summary>How far a panel is away, from 0 to 1, if it leaves when this share of the time has passed.</summary>
    internal static float Away(SceneObject panel, float turn) => atHand && atHand.Place.IsBelow(panel.Place) ? 0 : Maths.Step(turn, turn + OneLeaves, away);

    protected override void OnCreated()
    {
        room = Object.Get<FightRoom>()!;
        usual = (room.Left, room.Right, room.Bottom, room.Top, room.Ceiling);
    }

    protected override void OnEnabled()
    {
        coveredAt = Time.RealNow;
        Pointers.Pressing += ComeBack;
    }

    protected override void OnDisabled()
    {
        Pointers.Pressing -= ComeBack;
        Open(0);
    }

    /// <summary>A press meets the panels in their places.</summary>
    void ComeBack()
    {
        if (away == 0)
            return;
        Open(0);
        var page = Object.GetAbove<BaseItem>() is var screen && screen ? screen.Object : Object;
        page.GetAllBelow<QuietPanel>().ForEach(static panel => panel.Follow());
        page.GetAllBelow<TownBarsAway>().ForEach(static bars => bars.Follow());
    }

    protected override void OnFrame()
    {
        if (!FocusFingerTip.IsInFight)
            coveredAt = Time.RealNow;
        var leaves = FocusFingerTip.PlayerWatches && Input.Idle > Patience && Time.RealNow > coveredAt + Patience;
        // A great skill hides the menu of the idle fight, so it waits until nobody uses that.
        room.IsCovered = UI.Dialog.CurrentDialog != UIType.None || UI.Help.CurrentHelp != UIType.None || !leaves && Object.GetAbove<AdventurePlayBoard>();
        if (away == 0)
            atHand = App.Television ? FocusManager.Ins.CurrentFocusItem is var item && item ? item.Object : null : Pointers.Over;
        Open(Maths.MoveTowards(away, leaves ? 1 : 0, Time.RealDelta / (leaves ? Leaving : Returning)));
    }

    void Open(float share)
    {
        away = share;
        var open = Maths.Step(0, 1, share);
        room.Left = Maths.Blend(usual.Left, Left, open);
        room.Right = Maths.Blend(usual.Right, Right, open);
        room.Bottom = Maths.Blend(usual.Bottom, Bottom, open);
        room.Top = Maths.Blend(usual.Top, Top, open);
        room.Ceiling = Maths.Blend(usual.Ceiling, Ceiling, open);
    }
}
