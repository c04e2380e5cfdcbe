namespace GameUI;

/// <summary>Lets a chat panel grow upwards and shrink again.</summary>
public sealed class ResizeChatBoard : Component
{
    const float Rise = 200;

    public TweenHeight tweenHeightScript;

    /// <summary>Only for panels that hang from their upper edge.</summary>
    public TweenPosition? tweenPos;
    public Image btnImage;

    bool isOpen;

    protected override void OnCreated()
    {
        if (!tweenPos)
            return;
        tweenPos.From = tweenPos.Current;
        tweenPos.To = tweenPos.From + new Vector3(0, Rise, 0);
    }

    public void Btn_OpenWindow()
    {
        isOpen = !isOpen;
        btnImage.Place.LocalAngles = new(0, 0, isOpen ? 180 : 0);
        tweenHeightScript.Play(isOpen);
        if (tweenPos)
            tweenPos.Play(isOpen);
    }
}
