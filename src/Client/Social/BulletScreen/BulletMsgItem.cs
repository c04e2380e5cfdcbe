namespace GameUI;

/// <summary>
/// One comment on its way across the scenery above a battle. It rests while the game does, but a fight at double speed doesn't hurry it.
/// </summary>
public sealed class BulletMsgItem : Component
{
    /// <summary>Canvas pixels per second of real time. All are equally fast, so that none catches up with the one before.</summary>
    const float Speed = 240, SpeedOnTV = 350;
    const float LaneHeight = 38, Gap = 60;

    static readonly Color vipRed = new(1, .42f, .33f);

    public Text txtContent;
    public Vector3 startPos;
    public Vector3 endPos;
    public SceneObject goMine;

    /// <summary>Null while the item is idle.</summary>
    BulletScreenMsg? msg;
    Action<BulletMsgItem>? onEnd;
    float waitTime;

    /// <summary>For each second of game time.</summary>
    static float Pace => (App.Television ? SpeedOnTV : Speed) / Math.Max(1, Time.Scale);

    /// <param name="lane">Counted from the top.</param>
    /// <param name="wait">The seconds until the comment sets off.</param>
    public void SetData(BulletScreenMsg msg, Action<BulletMsgItem> onEnd, bool isMe, int lane, float wait)
    {
        this.msg = msg;
        this.onEnd = onEnd;
        waitTime = wait;
        goMine.Active = isMe;
        txtContent.Value = PlayerText.Line(msg.Content);
        txtContent.Color = msg.VipLevel >= 1 ? vipRed : Color.White;
        InitPos(lane);
    }

    /// <summary>Moves the item to the right end of its lane.</summary>
    void InitPos(int lane)
    {
        var lanes = Place.Parent!.Object.Rect!;
        var height = (lanes.Height - LaneHeight) / 2 - lane * LaneHeight;
        startPos = new(lanes.Width / 2, height);
        endPos = new(-lanes.Width / 2 - Length, height);
        Place.LocalPosition = startPos;
    }

    float Length => txtContent.PreferredWidth + Gap;

    /// <summary>The seconds until the whole comment has entered its lane.</summary>
    public float EntryTime => Length / Pace;

    protected override void OnFrame()
    {
        if (msg == null || (waitTime -= Time.Delta) > 0)
            return;
        Place.LocalPosition -= new Vector3(Pace * Time.Delta, 0, 0);
        if (Place.LocalPosition.X > endPos.X)
            return;
        msg = null;
        onEnd?.Invoke(this);
    }
}
