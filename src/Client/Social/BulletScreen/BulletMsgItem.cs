using Game;

namespace GameUI;

/// <summary>One comment on its way across the battle. It moves in game time.</summary>
public sealed class BulletMsgItem : Component
{
    /// <summary>The canvas pixels that a speed of 1 covers in a second.</summary>
    const float SpeedUnit = 540;
    const int Lanes = 10, LaneStep = 3;
    const float LowestLane = -240, LaneHeight = 48;

    static readonly Color vipRed = new(1, .42f, .33f);
    static int lane;

    public Text txtContent;
    public Vector3 startPos;
    public Vector3 endPos;
    public SceneObject goMine;

    /// <summary>Null while the item is idle.</summary>
    BulletScreenMsg? msg;
    Action<BulletMsgItem>? onEnd;
    float speed;
    float waitTime;

    protected override void OnCreated()
    {
        if (!App.Television)
            return;
        var wider = Client.Game.Mode == GameMode.WorldBoss ? 1800 : 800;
        startPos.X += wider;
        endPos.X -= wider;
    }

    public void SetData(BulletScreenMsg? msg, Action<BulletMsgItem> onEnd, bool isMe)
    {
        if (msg == null)
            return;
        this.msg = msg;
        this.onEnd = onEnd;
        waitTime = 0;
        goMine.Active = isMe;
        txtContent.Value = PlayerText.Line(msg.Content);
        txtContent.Color = msg.VipLevel >= 1 ? vipRed : Color.White;
        InitPos();
    }

    /// <summary>Draws a speed and a height, and moves the item to its start.</summary>
    public void InitPos()
    {
        speed = RandomStream.Looks.Range(.4f, .5f) + (App.Television ? .2f : 0);

        // The step has no factor in common with the number of lanes, so every lane is used before one is used again.
        lane = (lane + LaneStep) % Lanes;
        startPos.Y = endPos.Y = LowestLane + lane * LaneHeight;
        Place.LocalPosition = startPos;
    }

    protected override void OnFrame()
    {
        if (msg == null || (waitTime += Time.Delta) < msg.StartTime)
            return;
        Place.LocalPosition -= new Vector3(speed * SpeedUnit * Time.Delta, 0, 0);
        if (Place.LocalPosition.X > endPos.X)
            return;
        msg = null;
        onEnd?.Invoke(this);
    }
}
