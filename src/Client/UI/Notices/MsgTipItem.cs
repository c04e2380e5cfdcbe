namespace GameUI;

/// <summary>One row of <see cref="MsgTip"/>.</summary>
public class MsgTipItem : Component
{
    public Text labText;
    public TweenGroupAlpha tweAlpha;
    public TweenPosition twePos;

    /// <summary>How far the row moves up for each newer text.</summary>
    public Vector3 movePos = new(0, 90, 0);

    Action? onDone;

    public void SetData(string text, Action onDone)
    {
        this.onDone = onDone;
        Object.Active = true;
        Place.LocalPosition = Vector3.Zero;
        labText.Value = text;
        tweAlpha.Reset();
        tweAlpha.Play();
        twePos.From = twePos.To = Vector3.Zero;
    }

    public void MoveUp()
    {
        (twePos.From, twePos.To) = (twePos.To, twePos.To + movePos);
        twePos.Reset();
        twePos.Play();
    }

    /// <summary>Called when the text has faded out.</summary>
    public void OffShow()
    {
        Object.Active = false;
        onDone?.Invoke();
    }
}
