/*
 * Shows the current skill points, the price and today's purchases, and sends a purchase on
 * request. SetData fills the labels when the dialog resumes, and OnFrame calls it again whenever
 * the number of points differs from the one on screen. BuyPoints holds the purchase rules by
 * itself, so HistoryPage can buy through it without opening this dialog.
 */
namespace GameUI;

/// <summary>Buys skill points with gems.</summary>
public class BuySkillPointDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Character/BuySkillPointDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_BuySkillPoint, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public Text txtCurrentSkillPoint;
    public Text txtBoughtTimes;
    public Text txtCost;
    public Text txtReward;

    int shownPoints;

    static SkillPoint Points => Client.Hero.SkillPoint!;

    public static void Show() => UI.Dialog.ShowUI<BuySkillPointDialog>(ThisInfo);

    protected override void OnFrame()
    {
        // IsInited is tested first because Points assumes that the account's SkillPoint already
        // exists.
        if (Client.IsInited && Points.NowValue != shownPoints)
            SetData();
    }

    /// <summary>Points come back with time, and each day the price begins anew.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData();
    }

    public override void SetData()
    {
        txtReward.Value = $"{Points.BuySpAmount}";
        txtCost.Value = $"{Points.BuyGemCost:#,0}";
        txtBoughtTimes.Value = $"{Points.TodayBuyTimes}";
        shownPoints = Points.NowValue;
        txtCurrentSkillPoint.Value = $"{shownPoints}";
    }

    public void Buy() => BuyPoints(OnBought);

    /// <summary>Buys skill points, or tells the player why that is not possible.</summary>
    internal static void BuyPoints(Action<bool> onDone)
    {
        // In the two refused states onDone is not called, so callers must not wait for it.
        switch (Points.GetBuyState())
        {
            case SkillPointBuyState.WillOverflow:
                TextTip.Show("剩余技能点过多，请多消耗一些技能点");
                break;
            case SkillPointBuyState.NoGem:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            default:
                Points.BuySkillPoint(onDone);
                break;
        }
    }

    void OnBought(bool success)
    {
        // After a failed purchase the dialog stays open for another try.
        if (success)
            UI.Dialog.CloseDialog(ThisInfo.Type);
    }
}
