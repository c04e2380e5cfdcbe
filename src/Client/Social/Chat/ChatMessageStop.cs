using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Lets a remote control go from message to message. OK opens the sender's card.</summary>
public sealed class ChatMessageStop : FocusScrollViewButton
{
    public SceneObject sender;

    public override void DoPointerClick()
    {
        if (IsShowEffect && Manager.ClickEnable && sender.ActiveInTree)
            FocusManager.Click(sender);
        HoldFirst();
    }
}
