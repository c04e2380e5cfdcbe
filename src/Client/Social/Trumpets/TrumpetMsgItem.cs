/*
 * Fills one chat card from a trumpet: SetData stores the message, and Play sets the frame sprite
 * and one of two icons by IsGold, then hands the message to the line.
 */
namespace GameUI;

/// <summary>The card of a trumpet in the world chat.</summary>
public sealed class TrumpetMsgItem : Component
{
    public TrumpetLine line;
    public SceneObject goGoldIcon;
    public SceneObject goSilveryIcon;
    public Image imgBackground;

    TrumpetMsg? msg;

    protected override void OnEnabled() => Play();

    public void SetData(TrumpetMsg msg)
    {
        this.msg = msg;
        // An inactive card only stores the message; OnEnabled plays it later.
        if (Object.ActiveInTree)
            Play();
    }

    public void Play()
    {
        if (msg == null)
            return;
        imgBackground.Sprite = AtlasManager.GetSpriteByDefalutAtlas(msg.IsGold ? "Frame_FG_Trumpet" : "Frame_FG_Trumpet1");
        goGoldIcon.Active = msg.IsGold;
        goSilveryIcon.Active = !msg.IsGold;
        line.Show(msg);
    }
}
