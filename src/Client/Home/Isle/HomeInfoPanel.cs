/*
 * Copies the figures of Client.Me and its home into the widgets each time the item resumes. It
 * subscribes to no event, so a change made while it is shown appears at the next ResumItem.
 */
namespace GameUI;

/// <summary>The name, the state and the supplies of the player's own home.</summary>
public sealed class HomeInfoPanel : BaseItem
{
    public ItemAmountTipItem mineCoin;
    public ItemAmountTipItem jadeSpring;
    public ItemAmountTipItem holyDew;
    public Text txtName;
    public Text txtClear;
    public Text txtLevel;
    public Slider barClean;

    public override void ResumItem(Action? onDone = null)
    {
        base.ResumItem(onDone);
        // The player must already have a home; with a null one the reads below throw.
        var home = Client.Me.Home!;
        mineCoin.SetData(Client.Me.MineCoin, Color.White);
        jadeSpring.SetData(Client.Me.JadeSpring, Color.White);
        holyDew.SetData(Client.Me.HolyDew, Color.White);
        txtName.Value = PlayerText.Line(home.Name!);
        txtClear.Value = $"{home.CleanValue}";
        txtLevel.Value = home.Family.BoomLevel;
        // The cast before the division keeps the fraction, which a division of whole numbers would
        // drop.
        barClean.Value = (float)home.CleanValue / HomeInfo.FullCleanValue;
    }
}
