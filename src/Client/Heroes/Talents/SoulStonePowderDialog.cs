/*
 * Lets the player choose soul stones and turns them into powder. ShowStones lists the stacks
 * owned, and each cell takes its record from GetChoice, changes the amount and returns it through
 * SetSoulStone, which updates the progress bar. GetSoulStonePowder sends the choices and starts
 * afresh on success. Closing the dialog refreshes the talent page.
 */
namespace GameUI;

/// <summary>Grinds soul stones into the powder that talents cost.</summary>
public class SoulStonePowderDialog : DialogUI<SoulStonePowderDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_SoulStonePowder, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/SoulStonePowderDialog"]);

    public LoopListContent scrollContent;
    public Slider sliCurrent;
    public Text txtProgress;
    public SceneObject goEmpty;

    /// <summary>One record for each kind of stone of which at least one is chosen.</summary>
    readonly List<ItemAmount> useSoulStoneList = [];

    static BagItemInfo Powder => Client.Me.CommonSoulStuff;

    public static void Show() => UI.Dialog.ShowUI<SoulStonePowderDialog>(ThisInfo);

    /// <summary>The powder that one stone gives.</summary>
    public static int RateOf(ItemData stone) => stone.GetRatioByRank(stone is SoulStone { Hero: { } hero } ? hero.InitRank : 0);

    protected override void OnDisabled() => useSoulStoneList.Clear();

    public override void SetData()
    {
        useSoulStoneList.Clear();
        ShowStones();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        // Stones may have been spent while another dialog was open, so choices larger than the
        // present stock are dropped whole, not reduced.
        useSoulStoneList.RemoveAll(static choice => choice.Amount > choice.Data.NowAmount);
        ShowStones();
    }

    void ShowStones()
    {
        List<BagItemInfo> stacks = [.. Client.Bag.GetItems(ItemType.CommonStone), .. Client.Bag.GetItems(ItemType.SoulStone)];
        stacks.RemoveAll(stack => stack.Amount < 1);
        scrollContent.Refill(stacks);
        goEmpty.Active = stacks.Count == 0;
        UpdateData();
    }

    public override void HideUI()
    {
        base.HideUI();
        TalentPage.instance?.RefreshData();
    }

    public void UpdateData()
    {
        // Shows the amount as it would be after grinding, so the bar moves with each choice.
        var after = Powder.Amount + CanGetPowderAmount();
        txtProgress.Value = $"{after:#,0}/{Powder.Data.MaxAmount:#,0}";
        // The cast avoids integer division: 500 of 2000 gives 0.25, where whole numbers would give
        // 0.
        sliCurrent.Value = (float)after / Powder.Data.MaxAmount;
    }

    public int CanGetPowderAmount() => useSoulStoneList.Sum(choice => choice.Amount * RateOf(choice.Data));

    /// <summary>Tells the player when the powder would not fit.</summary>
    public bool CanAddThisPowder(int powderAmount)
    {
        // An exact fit is allowed: with a maximum of 1000, 900 owned and 90 chosen, 10 more pass
        // and 11 do not.
        if (Powder.Amount + CanGetPowderAmount() + powderAmount <= Powder.Data.MaxAmount)
            return true;
        TextTip.Show("可容纳魂晶数已满！");
        return false;
    }

    /// <summary>The record of a kind of stone; a new one of amount 0 when none of them is chosen.</summary>
    public ItemAmount GetChoice(ItemData stone) => useSoulStoneList.Find(choice => choice.Data == stone) ?? new(stone, 0);

    public void SetSoulStone(ItemAmount item)
    {
        // The amount has already been changed by the caller. Going from 0 to 1 adds the record,
        // from 1 to 0 removes it, and other changes keep it, so an empty list means that nothing
        // is chosen.
        if (item.Amount < 1)
            useSoulStoneList.Remove(item);
        else if (!useSoulStoneList.Contains(item))
            useSoulStoneList.Add(item);
        UpdateData();
    }

    public void GetSoulStonePowder()
    {
        if (useSoulStoneList.Count == 0)
        {
            TextTip.Show("请添加精魄");
            return;
        }
        // GetSophia is called on the hero shown, but it sends no hero ID and changes only the
        // player's powder and bag.
        CharacterBoard.ShowHeroInfo.GetSophia(useSoulStoneList, success =>
        {
            // The dialog may be gone by the time the reply arrives. After a failure the choices
            // are kept.
            if (!success || !this)
                return;
            TextTip.Show("化魂成功");
            SetData();
        });
    }
}
