namespace GameUI;

/// <summary>
/// One comment that drifts over the scenery above a battle. It appears and goes as a whole, so that it can be read at any moment. It rests while
/// the game does, but a fight at double speed doesn't hurry it.
/// </summary>
public sealed class BulletMsgItem : Component
{
    /// <summary>In seconds of real time.</summary>
    const float Stay = 3.6f, Fading = .12f;

    /// <summary>Canvas pixels per second of real time, at most.</summary>
    const float Speed = 40;
    const float LaneHeight = 50, Margins = 68;

    static readonly Color vipRed = new(1, .58f, .44f);

    public Text txtContent;
    public Vector3 startPos;
    public Vector3 endPos;
    public SceneObject goMine;

    public Group group;

    /// <summary>Null while the item is idle.</summary>
    BulletScreenMsg? msg;
    Action<BulletMsgItem>? onEnd;
    float waitTime, age;

    /// <summary>What it says, or will say once its lane is free.</summary>
    public string? Content => msg?.Content;

    static float Pace => 1 / Math.Max(1, Time.Scale);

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

    /// <summary>Lays the item's way through its lane. A comment that is longer than the lane is drawn smaller.</summary>
    void InitPos(int lane)
    {
        var lanes = Place.Parent!.Object.Rect!;
        var height = lanes.Height * (1 - lanes.Pivot.Y) - LaneHeight / 2 - lane * LaneHeight;
        var length = txtContent.PreferredWidth + Margins;
        var scale = Math.Min(1, lanes.Width / length);
        var spare = lanes.Width - length * scale;
        var way = Math.Min(spare, Speed * Stay);
        startPos = new(lanes.Width / 2 - length * scale - (spare - way) / 2, height);
        endPos = startPos - new Vector3(way, 0, 0);
        Place.LocalScale = Vector3.One * scale;
        age = 0;
        Show();
    }

    /// <summary>The seconds for which a comment has its lane to itself.</summary>
    public static float StayTime => Stay / Pace;

    void Show()
    {
        Place.LocalPosition = Maths.Blend(startPos, endPos, age / Stay);
        group.Alpha = Maths.Clamp01(Math.Min(age, Stay - age) / Fading);
    }

    protected override void OnFrame()
    {
        if (msg == null || (waitTime -= Time.Delta) > 0)
            return;
        age += Time.Delta * Pace;
        Show();
        if (age < Stay)
            return;
        msg = null;
        onEnd?.Invoke(this);
    }
}
