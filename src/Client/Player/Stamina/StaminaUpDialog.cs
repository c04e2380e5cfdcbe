/*
 * Show opens this dialog while a potion is in stock. SetData deals the potion kinds out to the
 * buttons, which handle their own use and amounts; the dialog itself only keeps the stamina figure
 * current, on each stamina event and on resuming.
 */
namespace GameUI;

/// <summary>Shows the stamina beside the potions, which can be tapped or held.</summary>
public sealed class StaminaUpDialog : DialogUI<StaminaUpDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_StaminaUp, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Equip/StaminaUpDialog"]);

    public StaminaPotionButton[] useStaminaPotion = [];
    public Text txtStamina;
    public TweenScale scaStamina;

    long shownValue;

    static List<ItemData> Potions => Client.Item.GetItems(ItemType.StaminaPotion);

    /// <summary>A player without potions is offered a purchase instead.</summary>
    public static void Show()
    {
        if (Potions.Exists(potion => potion.NowAmount > 0))
            UI.Dialog.ShowUI<StaminaUpDialog>(ThisInfo);
        else
            BuyStaminaDialog.Show();
    }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnStaminaChange, EventEnum.Player_StaminaChange);

    protected override void OnDisabled() => Client.DataPack.AddAllWait();

    void OnStaminaChange(EventEnum type, params object[] args) => ShowStamina();

    public override void SetData()
    {
        // Zip stops at the shorter side: with 3 buttons and 4 kinds of potion, the fourth kind is
        // not shown.
        foreach (var (button, potion) in useStaminaPotion.Zip(Potions))
            button.SetData(potion);
        ShowStamina();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        ShowStamina();
    }

    void ShowStamina() => UpdateStamina(Client.Me.Stamina.NowValue, Client.Me.Stamina.MaxValue);

    public void UpdateStamina(long value, long max)
    {
        // Stamina may lie above its maximum, and is then green.
        txtStamina.Value = value > max ? $"{Colored.Green(value)}/{max}" : $"{value}/{max}";
        // The pulse marks a changed value, not each redraw. shownValue starts at 0, so the first
        // display of 40 pulses as well.
        if (value != shownValue)
            scaStamina.Replay();
        shownValue = value;
    }
}
