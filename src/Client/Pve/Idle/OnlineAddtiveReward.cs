namespace GameUI;

/// <summary>The chest of the adventure board, which fills with time online and counts the boxes that wait.</summary>
public sealed class OnlineAddtiveReward : Component, IPointerClick
{
    const float Interval = 2;

    public SceneObject EffectPos;
    public Text txtAmount;
    public Slider slider;

    public int Amount
    {
        get;
        set
        {
            field = value;
            txtAmount.Value = value < 1 ? "?" : $"{value:#,0}";
        }
    }

    public float Progress { set => slider.Value = value; }

    protected override void OnEnabled()
    {
        Refresh();
        Client.Timer.Repeat(this, Interval, Refresh);
    }

    public void Refresh()
    {
        Amount = Client.Campaign.BoxCount;
        Progress = Client.Campaign.ProgressPercentage;
        EffectPos.Active = Amount >= 1;
    }

    public void OnPointerClick(PointerEvent e) => GetReward(null);

    /// <summary>Opens the boxes, or explains them when there is none.</summary>
    /// <param name="onDone">Runs when the player has closed the rewards; never after a failure.</param>
    public void GetReward(Action<bool>? onDone)
    {
        if (Client.Campaign.BoxCount < 1)
        {
            CommonRuleDialog.Show(Client.Campaign.GetOnlineRewardFunc()!);
            return;
        }
        Client.Campaign.UseOnlineProgressBox((success, rewards, equips) =>
        {
            if (!success)
                return;
            GetItemDialog.Show(rewards.Count == 0 ? "提示" : "奖励物品", rewards, equips, onDone == null ? null : () => onDone(true), null, true);
            if (this)
                Refresh();
            AdventurePlayBoard.instance?.SetButtonEffect();
        });
    }
}
