/*
 * Fills one cell of the hero strip from its hero, again whenever the list refreshes it or a
 * Hero_UpgradeRank event arrives, whatever its arguments, and on a tap hands the hero to the board
 * before asking it to show the current page.
 */
namespace GameUI;

/// <summary>A hero in the strip of the <see cref="CharacterBoard"/>.</summary>
public class CharacterListItem : ListCell<HeroInfo?>, IPointerClick
{
    public CommonHeroIconBase heroIcon;
    public CommonRedPoint redPoint;
    public SceneObject goWorking;
    public Image imgSelect;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.EventMgr.Listen(this, OnRefreshInfo, EventEnum.Hero_UpgradeRank);
    }

    public override void RefreshData() => SetItemData();

    public void OnRefreshInfo(EventEnum e, object?[] args) => SetItemData();

    public void SetItemData()
    {
        // A cell without a hero keeps what it last showed.
        if (info == null)
            return;
        heroIcon.SetData(info);
        Object.Name = $"{info.Data.ID}";
        redPoint.SetData(info.NotifyMark);
        goWorking.Active = info.IsInHook;
        imgSelect.Object.Active = info == CharacterBoard.ShowHeroInfo;
    }

    public virtual void OnPointerClick(PointerEvent e) => OnClick();

    public void OnClick()
    {
        var board = CharacterBoard.instance!;
        board.SetInfo(info);
        board.ShowNowPage();
    }
}
