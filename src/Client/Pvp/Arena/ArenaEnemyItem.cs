/*
 * Draws one opponent of the arena board and leads to the fight against them. RefreshData fills the
 * figure, the labels and the button from info. FightPrepare asks Client.Arena for the enter state
 * and either explains why no fight is possible, offers a ticket, or opens the formation board.
 */
namespace GameUI;

/// <summary>An opponent who stands on the arena's stage. A tap on the figure shows the team.</summary>
public sealed class ArenaEnemyItem : ListCell<ArenaEnemy?>
{
    public HeroFigure figure;
    public CommonPlayerIcon icon;
    public Text labRanking;
    public Text labBattlePower;
    public Image ImgBottomButton;
    public Text describeButtonText;

    public override void RefreshData()
    {
        // A cell may hold no opponent; it then keeps what it last showed.
        if (info == null)
            return;
        figure.Hero = TeamFigures.LookOf(info);
        icon.SetData(info);
        labRanking.Value = $"排名：{Colored.DarkGreen(info.Ranking)}";
        labBattlePower.Value = $"{info.Team?.TotalBattlePoint ?? 0:#,0}";
        EnableBottomButton();
    }

    public void EnableBottomButton() => SetButton(true);

    public void DisableBottomButton() => SetButton(false);

    /// <summary>
    /// Blocks taps and greys both image and text together, so the look matches what the button
    /// does.
    /// </summary>
    void SetButton(bool enabled)
    {
        ImgBottomButton.TakesHits = enabled;
        PlaxoGrey.SetGreyMaterail(ImgBottomButton, !enabled);
        PlaxoGrey.SetGreyMaterail(describeButtonText, !enabled);
    }

    public void OnPointerClick() => TeamInfoDialog.Show(info!);

    public void FightPrepare()
    {
        if (!FightGate.Pass(FightStep.Arena))
            return;
        switch (Client.Arena.GetArenaEnterState())
        {
            case ArenaEnterState.BuyTicketLimited:
                TextTip.Show("挑战次数已达上限");
                break;
            case ArenaEnterState.Limited:
                // The ticket is bought through the open board, which asks with the price and
                // redraws itself afterwards.
                NoticeTip.Warn($"挑战次数已经用完,是否购买{Client.Arena.GetFunc().DisplayName}门票？", ArenaBoard.instance!.BuyTicket);
                break;
            case ArenaEnterState.InCD:
                TextTip.Show("战斗CD未结束，您当前不能参加挑战");
                break;
            default:
                // Must be set before the formation board opens, because ArenaFormation reads it
                // when the team is saved and the fight starts.
                ArenaBoard.EnemyInfo = info;
                FightPrepareBoard.Show(FightPrepareClass.ArenaBattle);
                break;
        }
    }
}
