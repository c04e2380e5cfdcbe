namespace GameUI;

/// <summary>A player's row on a board. Its template takes the look "ranking-row"; a tap opens the player's card.</summary>
public class BaseRankingItem : BaseLoopListItem
{
    public CommonPlayerIcon playerIcon;
    public Image imgRankIcon;
    public Text labRanking;
    /// <summary>The golden ground of the player's own row.</summary>
    public SceneObject goMine;

    public PlayerInfo? info { get; private set; }

    public virtual void SetItemData(PlayerInfo? info, int ranking)
    {
        if (info == null)
            return;
        this.info = info;
        playerIcon.SetData(info);
        goMine.Active = info.IsMe;
        RankPicture.Show(ranking, imgRankIcon, labRanking);
    }

    public virtual void OnPointerClick() => ChatPlayerInfoDialog.Show(info!);
}
