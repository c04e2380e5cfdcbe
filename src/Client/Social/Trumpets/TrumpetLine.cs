namespace GameUI;

/// <summary>A trumpet's sender and text on one line. A text that is too long for its room scrolls.</summary>
public sealed class TrumpetLine : Component
{
    public Text txtName;
    public Text txtContent;
    public TextLoopPlay textLoopPlay;

    public void Show(TrumpetMsg msg)
    {
        txtName.Value = $"【{PlayerText.Line(msg.PlayerName)}】：  ";
        txtContent.Value = PlayerText.Line(msg.Msg);
        textLoopPlay.Reset();
    }
}
