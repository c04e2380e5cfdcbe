using GameClient;
using GameUI;
using ZorvPlugin.Focus;

namespace Tour;

// A remote control must not start on what costs money. No template tells the prices that code sets, so the walks look into the purse.
sealed partial class Guide
{
    /// <summary>Null while nobody is signed in.</summary>
    static int? Gems => Client.Ins && Client.IsInited ? Client.Me.Gem.Amount : null;

    /// <summary>Presses a point, and reports a control that takes 元宝 without a mark that says so.</summary>
    void PressAndCount(Vector2 point, float seconds, Action? meanwhile)
    {
        var (start, before) = (NoticeTip.TipDatas.Exists(OffersRetry) ? null : StartAt(point), Gems); // What is repeated has been decided before.
        if (!options.Keys || seconds > 0 || meanwhile is not null || !PressByKeys(point))
            Press(point, seconds, meanwhile);
        Settle();
        CheckAnswer();
        if (start is not null && Gems < before)
            Report($"{start} costs 元宝, but a remote control may start on it. Give it tag=\"paid\", or ask with NoticeTip.Warn.");
    }

    /// <summary>The name of the control at a point, if a remote control may start on it.</summary>
    static string? StartAt(Vector2 point)
    {
        if (!App.Television || Sight.HitAt(point) is not { } hit || Sight.ControlOf(hit.Object) is not { } control || control.Get<FocusItem>() is not { } item)
            return null;
        var forced = FocusManager.Ins.CurrentFocusItems?.Find(static other => other.ForceFirstFocus && other.IsActive);
        return (forced ? forced == item : FirstChoice.Of(item) != FirstChoice.Worth.Paid) ? Sight.NameOf(control) : null;
    }
}
