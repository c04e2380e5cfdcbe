/*
 * Passes one fold command to a whole menu: first as an event, then to each active button, and
 * last, for Open and Close only, to the tweens of the frame.
 */
namespace GameUI;

/// <summary>Animates a folding column of buttons together with its frame.</summary>
public sealed class TopRightMenuEffect : Component
{
    public TopRightItemEffect[] buttons = [];
    public TweenHeight? tweLine;
    public TweenWidth? tweBar;
    public TweenTurn? tweButton;

    public void SetMenuEffect(TopRightButtonEffect type)
    {
        Client.EventMgr.SendEvent(EventEnum.UI_OpenTopRightButton, type);
        foreach (var button in buttons)
            if (button.Active)
                button.SetNowType(type);
        if (type is not (TopRightButtonEffect.Open or TopRightButtonEffect.Close))
            return;
        // True stands for Open here, but for Close in TopRightItemEffect.
        foreach (var tween in (ReadOnlySpan<Tween?>)[tweLine, tweButton, tweBar])
            if (tween)
                tween.Play(type == TopRightButtonEffect.Open);
    }
}
