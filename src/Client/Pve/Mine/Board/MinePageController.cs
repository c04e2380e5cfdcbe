/*
 * Chooses the tier and area that the mine board shows, by tag, arrow or search. ShowInfo starts
 * the fade and the request together; the answer waits in arrived until OnFrame finds the fade
 * finished, so the later of the two sets the moment of the swap. TweenEnd then fades the slots in
 * and allows the next turn.
 */
namespace GameUI;

/// <summary>Turns the pages of the mine board. The slots fade out while the next page loads, and no other page can be chosen then.</summary>
public sealed class MinePageController : Component
{
    /// <summary>Played forward, it fades the slots out.</summary>
    public TweenAlpha twnAlpha;
    public Text txtArea;
    public SceneObject goPreButton;
    public SceneObject goNextButton;
    public MineSelectTag[] tagPages0 = [];
    public MineSelectTag[] tagPages1 = [];

    bool isTurning;
    /// <summary>A page that has arrived before the old one has faded out.</summary>
    List<GameClient.MineInfo>? arrived;

    protected override void OnEnabled()
    {
        // A turn cut short by disabling would otherwise leave this set and block all later turns.
        isTurning = false;
        arrived = null;
        if (MineBoard.IsInit)
        {
            // The level may call for a tier below the lowest page, hence the Max. The area comes
            // from the tag that is switched on, and First throws if none is.
            MineBoard.NowPage0 = Math.Max(Client.Mine.GetRequireMinePage(Client.Me.Level), Client.Mine.MinePageMin);
            MineBoard.NowPage1 = tagPages1.First(tag => tag.IsOn).tagIndex;
        }
        ShowPageNumbers();
    }

    protected override void OnFrame()
    {
        // Filling the slots while the fade still runs would swap them before the player's eyes.
        if (arrived is not { } slots || twnAlpha.Active)
            return;
        arrived = null;
        MineBoard.instance!.SetData(slots);
        TweenEnd();
    }

    public void SelectItem(MineSelectTag tag)
    {
        // A tag of the first group changes the tier and keeps the area; other tags do the reverse.
        if (tagPages0.Contains(tag))
            ShowInfo(tag.tagIndex, MineBoard.NowPage1);
        else
            ShowInfo(MineBoard.NowPage0, tag.tagIndex);
    }

    public void NextPage() => ShowNextPage(true);
    public void PrePage() => ShowNextPage(false);

    /// <summary>
    /// At either end Clamp yields the page already shown, which ShowInfo ignores.
    /// </summary>
    public void ShowNextPage(bool isNext) =>
        ShowInfo(MineBoard.NowPage0, Math.Clamp(MineBoard.NowPage1 + (isNext ? 1 : -1), Client.Mine.MinePageMin, Client.Mine.MinePageMax));

    /// <summary>Opens a free slot of the player's tier, the nearest from the shown area on.</summary>
    public void ShowFree()
    {
        var tier = Math.Max(Client.Mine.GetRequireMinePage(Client.Me.Level), Client.Mine.MinePageMin);
        FindFree(tier, MineBoard.NowPage1, Client.Mine.MinePageMax);
    }

    public void ShowPageOf(GameClient.MineInfo slot)
    {
        if (Client.Mine.MineMapDatas.TryGetValue(slot.ID, out var place))
            ShowInfo(place.Page0, place.Page1);
    }

    /// <summary>
    /// Asks one area after another and wraps round: with a MinePageMax of 5 and area 4 shown, the
    /// order is 4, 5, 1, 2, 3. The count areasLeft ends the search after the last of them. A failed
    /// request ends it without a message.
    /// </summary>
    void FindFree(int tier, int area, int areasLeft) => Client.Mine.InitInfo(tier, area, (success, slots) =>
    {
        if (!success || !this)
            return;
        if (slots.Find(slot => !slot.IsOccupied) is { } free)
        {
            ShowInfo(tier, area);
            MineInfoDialog.Show(free);
        }
        else if (areasLeft > 1)
            FindFree(tier, area % Client.Mine.MinePageMax + 1, areasLeft - 1);
        else
            TextTip.Show("眼下没有空矿，去抢一处吧");
    });

    /// <summary>When the page fails to load, the old one comes back.</summary>
    void ShowInfo(int page0, int page1)
    {
        if (isTurning || page0 == MineBoard.NowPage0 && page1 == MineBoard.NowPage1)
            return;
        isTurning = true;
        twnAlpha.Play();
        Client.Mine.InitInfo(page0, page1, (success, slots) =>
        {
            if (!this)
                return;
            if (!success)
            {
                // The page numbers have not been touched yet, so they still match the old slots
                // that fade back in.
                TweenEnd();
                return;
            }
            // From here on, an answer to a MineBoard.Reload begun for the old page no longer
            // matches and is dropped.
            MineBoard.NowPage0 = page0;
            MineBoard.NowPage1 = page1;
            arrived = slots;
        });
    }

    void TweenEnd()
    {
        isTurning = false;
        ShowPageNumbers();
        twnAlpha.Play(false);
    }

    void ShowPageNumbers()
    {
        foreach (var tag in tagPages0)
            tag.ShowSelectTag(tag.tagIndex == MineBoard.NowPage0);
        foreach (var tag in tagPages1)
            tag.ShowSelectTag(tag.tagIndex == MineBoard.NowPage1);
        txtArea.Value = $"第{CommonUtil.GetChineseNum(MineBoard.NowPage1)}区域";
        CheckButton();
    }

    void CheckButton()
    {
        goPreButton.Active = MineBoard.NowPage1 > Client.Mine.MinePageMin;
        goNextButton.Active = MineBoard.NowPage1 < Client.Mine.MinePageMax;
    }
}
