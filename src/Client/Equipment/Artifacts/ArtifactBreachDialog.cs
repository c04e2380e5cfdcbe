/*
 * Previews a breach and sends it. Show opens the dialog with a ticket selection, SetData binds the
 * artifact and the ticket icons, and Refresh redraws the chance, the price and the counts. The
 * icons share the one ticketsCount and call Refresh after each change, so the chance and the
 * counters come from the same selection. DoBreach hands that selection to ArtifactInfo.Breach and
 * passes the outcome on to the board and the result dialog.
 */
namespace GameUI;

/// <summary>Shows the chance and the price of an artifact's next level, and lets the player add tickets.</summary>
public sealed class ArtifactBreachDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Artifact/ArtifactBreachDialog";
    const int MostTickets = 3;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ArtifactBreach, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public CommonArtifactIcon beforeIcon;
    public CommonArtifactIcon afterIcon;
    public Text txtAfterLevel;
    public Text txtProbability;
    public Text txtNeedCost;
    public Text txtRemain;
    public Text txtUseTicket;
    public ArtifactBreachIcon[] TicketIcons = [];

    ArtifactInfo? artifactInfo;
    ArtifactTicketsCount ticketsCount = new(MostTickets);

    static BagItemInfo Material => Client.Artifact.ArtifactBreachMat;

    /// <summary>The chosen tickets outlive the dialog while a menu covers it.</summary>
    public static void Show(ArtifactInfo info)
    {
        // Made outside the callback, so each run of the callback binds the same selection; one
        // made inside would start empty.
        var tickets = new ArtifactTicketsCount(MostTickets);
        UI.Dialog.ShowUI<ArtifactBreachDialog>(ThisInfo, dialog =>
        {
            // Has to precede SetData, which hands this object to the icons.
            dialog.ticketsCount = tickets;
            dialog.SetData(info);
        });
    }

    public void SetData(ArtifactInfo info)
    {
        artifactInfo = info;
        foreach (var (icon, ticket) in TicketIcons.Zip(Client.Item.GetItems(ItemType.ArtifactBreachTicket)))
            icon.SetIconData(ticket, ticketsCount, Refresh);
        beforeIcon.SetData(info);
        afterIcon.SetData(info);
        txtAfterLevel.Value = $"Lv.{info.Level + 1}";
        Refresh();
    }

    /// <summary>What was in front may have changed the bag.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        Refresh();
    }

    void Refresh()
    {
        if (artifactInfo == null)
            return;
        // Comes first, because the chance, the icons and the ticket counter below all read the
        // selection that it adjusts.
        ticketsCount.FitToBag();
        txtProbability.Value = $"{artifactInfo.BreachRate(getTicketsList())}%";
        foreach (var icon in TicketIcons)
            icon.UpdateData();
        txtUseTicket.Value = $"{ticketsCount.allMax - ticketsCount.allCount}/{ticketsCount.allMax}";
        txtNeedCost.Value = $"{artifactInfo.BreachMatAmount:#,0}";
        txtRemain.Value = $"{Material.Amount:#,0}";
    }

    public List<ItemData> getTicketsList() => ticketsCount.ToList();

    public void DoBreach()
    {
        var artifact = artifactInfo!;
        if (Material.Amount < artifact.BreachMatAmount)
        {
            TextTip.Show("龙晶数量不足，无法突破");
            ItemInfoTipDialog.Show(Material.Data);
            return;
        }
        // Taken before the request, because the reply changes the artifact in place.
        var oldInfo = new ArtifactPropInfo(artifact);
        artifact.Breach(getTicketsList(), (answered, breached) =>
        {
            // The artifact has already taken over the reply's values here; only the display is
            // skipped when the request failed or the dialog is gone.
            if (!answered || !this)
                return;
            // Needed after a failed breach too, since the reply also sets the amounts of material
            // and tickets.
            Refresh();
            if (breached)
            {
                ArtifactBoard.instance?.UpdateInfo(artifact);
                UI.Dialog.CloseDialog(ThisInfo.Type);
            }
            ArtifactResultDialog.Show(oldInfo, breached ? new(artifact) : null);
        });
    }
}
