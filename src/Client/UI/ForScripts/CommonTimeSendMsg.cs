namespace GameUI;

/// <summary>Sends a message, by default a click, to a target after a delay, unless the player clicks first.</summary>
public class CommonTimeSendMsg : Component, IPointerClick
{
    public float sendTime = 10;

    /// <summary>The method that is called on the target's components.</summary>
    public string msg = nameof(OnPointerClick);
    public SceneObject target;

    public virtual void OnPointerClick(PointerEvent e) => CancelSendMsg();
    public virtual void LateSendMsg() => Object.CallLater(this, nameof(SendMsg), sendTime);
    public virtual void CancelSendMsg() => Object.CancelCalls(this, nameof(SendMsg));
    public void SendMsg() => target.Send(msg, new PointerEvent());
}
