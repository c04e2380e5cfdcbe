namespace GameUI;

/// <summary>The row of rewards after a victory, rebuilt each time it is shown.</summary>
public sealed class DropItems : Component
{
    public RectPlace dropParent;

    /// <summary>How many items fit before the row overflows.</summary>
    public int rowCount;

    /// <summary>X is extra spacing between items and Y their height in the row.</summary>
    public Vector3 offsetItemPos;

    /// <summary>Moved to centre a short row.</summary>
    public RectPlace ListPos;
    public float itemWidth = 185;

    readonly Vector3 initPos = Vector3.Zero;
    float panelWidth;

    /// <summary>The items to show; null shows the fight's drops and gold.</summary>
    public List<RewardItemInfo>? Lines { get; set; }

    float Step => offsetItemPos.X + panelWidth / rowCount;

    protected override void OnEnabled()
    {
        panelWidth = dropParent.Width;
        var lines = Lines ?? FightReward();
        for (var i = 0; i < lines.Count; i++)
            MakeItem(lines[i], i);
        dropParent.Width = Math.Max(panelWidth, lines.Count * Step);
        ListPos.LocalPosition = new(Math.Clamp((panelWidth - lines.Count * itemWidth) / 2, 0, panelWidth / 2), 0, 0);
    }

    static List<RewardItemInfo> FightReward()
    {
        var reward = Client.Game.GameInfo.Reward;
        return [.. reward.GetDroppedItemsList(), new(Client.Me.Gold.Data, reward.GoldReward)];
    }

    void MakeItem(RewardItemInfo line, int index)
    {
        var item = UI.LoadMenuAsInstance(dropParent, nameof(VictoryGoodsItem));
        item.Place.LocalPosition = initPos;
        item.Get<VictoryGoodsItem>()!.SetData(line.Data, line.Amount, index, initPos, GetItemTargetPos(index), panelWidth);
    }

    public Vector3 GetItemTargetPos(int index) => new(index * Step, offsetItemPos.Y, 0);

    protected override void OnDisabled()
    {
        for (var i = dropParent.ChildCount - 1; i >= 0; i--)
            dropParent.Child(i).Object.Destroy();
        dropParent.Width = panelWidth;
    }
}
