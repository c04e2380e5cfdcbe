/*
 * Shows the arena's champion and lets the player worship them or look at their team. Show first
 * fetches the champion and opens the dialog on success; SetData then reads TopOnePlayer and keeps
 * it in info, which the buttons use.
 */
namespace GameUI;

/// <summary>The player who holds the first place of the arena.</summary>
public sealed class ArenaChampionDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ArenaChampign, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Chat/ArenaChampionDialog"]);

    public CommonPlayerIcon icon;
    public HeroFigure figure;
    public Button btnWorship;
    public Text labLevel;
    public Text labGuildName;
    public Text labID;
    public Text labHoldChampionTimes;

    ArenaEnemy info;

    public static void Show() => Client.Arena.GetTopOnePlayerInfo(success =>
    {
        if (success)
            UI.Dialog.ShowUI<ArenaChampionDialog>(ThisInfo);
    });

    public override void SetData()
    {
        // Without a champion there is nothing to show, so the dialog closes and info stays unset.
        if (Client.Arena.TopOnePlayer is not { } champion)
        {
            UI.Dialog.CloseUI();
            return;
        }
        info = champion;
        icon.SetData(info);
        figure.Hero = TeamFigures.LookOf(info);
        labID.Value = info.PlayerID;
        labGuildName.Value = info.Guild is { } guild ? PlayerText.Line(guild.Name) : $"未加入{Client.FuncMgr.GetFunc("Guild")!.DisplayName}";
        labLevel.Value = $"{info.Level}";
        labHoldChampionTimes.Value = $"{info.HoldChampionTimes}";
        ShowWorship();
    }

    /// <summary>
    /// Called on opening and again after worship, since CanBeWorship decides both whether the
    /// button works and whether it is grey.
    /// </summary>
    void ShowWorship()
    {
        btnWorship.Usable = info.CanBeWorship;
        PlaxoGrey.SetGrey(btnWorship, !info.CanBeWorship);
    }

    public void Worship()
    {
        if (!info.CanBeWorship)
            return;
        Client.Arena.WorshipPlayer(info, gold =>
        {
            TextTip.Show($"获得{gold}金币");
            // The toast needs no dialog, but the button can be redrawn only while the dialog
            // exists.
            if (this)
                ShowWorship();
        });
    }

    public void ShowTeam() => TeamInfoDialog.Show(info);
}
