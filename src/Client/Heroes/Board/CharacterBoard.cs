/*
 * Opens the hero board and keeps its title, red dots, hero strip and open page on the same hero.
 * Show checks the page's lock, then stores the hero, page and filter in static Purpose values,
 * which SetData and the pages read back. SetData settles the hero first, then activates the page,
 * whose OnEnabled fills it, and builds the strip after that. A page that changes the hero calls
 * DataUpdate, which refreshes the frame around the page but not the page itself.
 */
using System.Diagnostics.CodeAnalysis;

namespace GameUI;

/// <summary>One hero in detail: five pages, and a strip of all the player's heroes to turn from one to the next.</summary>
public class CharacterBoard : DialogUI<CharacterBoard>
{
    /// <summary>
    /// The page constants are positions in GoPages and GoSelecteds, so the order of both lists must
    /// match them.
    /// </summary>
    public const int EquipmentPageIndex = 0;
    public const int SkillPageIndex = 1;
    public const int MeridianPageIndex = 2;
    public const int RatingPageIndex = 3;
    public const int TalentPageIndex = 4;

    public static BaseUIInfo ThisInfo = new(UIType.Menu_Character,
    [
        UIItemName.MENU_BACKGROUND_NOCLICK_NO_BORDER,
        UIItemName.DIALOG_MAIN_TOP,
        UIItemName.DIALOG_MAIN_BOTTOM,
        "UI/Dialog/Character/CharacterBoard",
    ])
    { SortIndex = 0 };

    static readonly Purpose<HeroInfo?> shownHero = new(null);
    static readonly Purpose<int> shownPage = new(EquipmentPageIndex);
    static readonly Purpose<bool> isForLevels = new(false);
    static readonly Purpose<HeroRankState?> oldRank = new(null), newRank = new(null);
    static readonly Purpose<HeroRatingState?> oldRating = new(null), newRating = new(null);

    public Text txtTitle;
    public LoopListContent loopListHero;
    public CharacterPage characterPage;
    public CommonRedPoint redPointCharacter;
    public CommonRedPoint redPointSkill;
    public CommonRedPoint redPointMeridian;
    public CommonRedPoint redPointRating;
    public CommonRedPoint redPointTalent;
    public List<SceneObject> GoSelecteds = [];
    public List<SceneObject> GoPages = [];
    public SceneObject goMeridianTop;
    public SceneObject goRatingTop;
    public SceneObject goTalentTop;

    /// <summary>The hero that the pages show; the player's first hero while none is set.</summary>
    [AllowNull]
    public static HeroInfo ShowHeroInfo
    {
        // The first read after a null was set picks the player's first hero and stores it, so
        // later reads agree. The result is still null when the player owns no hero, which is why
        // CharacterBoardPage tests it.
        get => shownHero.Value ??= Client.Me.GetMyHeros().FirstOrDefault()!;
        set => shownHero.Value = value;
    }

    public static int ShowCharacterIndex { get => shownPage.Value; set => shownPage.Value = value; }

    /// <summary>The hero before and after the last star-up.</summary>
    public static HeroRankState? ShowHeroOldRank { get => oldRank.Value; set => oldRank.Value = value; }
    public static HeroRankState? ShowHeroNewRank { get => newRank.Value; set => newRank.Value = value; }

    /// <summary>The hero before and after the last rating-up.</summary>
    public static HeroRatingState? ShowHeroOldRating { get => oldRating.Value; set => oldRating.Value = value; }
    public static HeroRatingState? ShowHeroNewRating { get => newRating.Value; set => newRating.Value = value; }

    /// <summary>The strip lists only the heroes that have something to do on the open page.</summary>
    public static bool isEnterFromLv { get => isForLevels.Value; set => isForLevels.Value = value; }

    public static void Show(HeroInfo? hero, int index = EquipmentPageIndex, bool _isEnterFromLv = false)
    {
        if (!IsOpen(index))
            return;
        UI.Dialog.ShowUI<CharacterBoard>(ThisInfo, () =>
        {
            // The values are set in the callback and not before ShowUI, because Purpose values
            // belong to a level of the dialog stack, as the use of Of(level) shows.
            ShowHeroInfo = hero;
            ShowCharacterIndex = index;
            isEnterFromLv = _isEnterFromLv;
        });
    }

    /// <summary>The way back leads to the board, which then shows another hero, but past the dialogs that were open for one who is gone or has all stars.</summary>
    internal static void ForgetDialogsOfLostHeroes() =>
        UI.Dialog.Forget(static level => level is { Menu: UIType.Menu_Character, DialogList.Count: > 0 }
            && (IsLost(shownHero.Of(level)) || level.DialogList.Contains(UIType.Dialog_HeroFuse)
                && HeroFuseDialog.ChoiceOf(level) is { } chosen && (IsLost(chosen) || !chosen.CanFuse)));

    /// <summary>
    /// A hero is lost once its HeroData points to another HeroInfo or to none. Null means that no
    /// hero was chosen, which is not a loss.
    /// </summary>
    static bool IsLost(HeroInfo? hero) => hero != null && hero.Data.MyInfo != hero;

    static SystemFunc? FuncOf(int page) => page switch
    {
        SkillPageIndex => Client.Hero.GetSkillFunc,
        MeridianPageIndex => Client.Hero.GetMeridianFunc,
        RatingPageIndex => Client.Hero.GetRatingFunc,
        TalentPageIndex => Client.Hero.GetTalentFunc,
        _ => null,
    };

    static bool IsOpen(int page) => FuncLock.Pass(FuncOf(page), isSilent: true);

    /// <summary>
    /// Depends on the open page, so the page must be set before the strip is filtered. ShowPage
    /// does not rebuild the strip, which keeps its heroes when the player changes tabs.
    /// </summary>
    static NotifyMark? FilterMark(HeroInfo hero) => ShowCharacterIndex switch
    {
        SkillPageIndex => hero.SkillNotifyMark,
        MeridianPageIndex => hero.MeridianNotifyMark,
        RatingPageIndex => hero.RatingNotifyMark,
        TalentPageIndex => hero.TalentNotifyMark,
        _ => hero.CanEquipNotify,
    };

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnGoldGrown, EventEnum.Player_GoldRestore);

    /// <summary>A price on the open page may have come within reach.</summary>
    void OnGoldGrown(EventEnum type, params object[] args) => ShowChanges();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The controller may already be gone when the board is destroyed, for instance while the
        // game shuts down.
        if (AudioController.Instance)
            AudioController.Instance.StopCharacterAudio();
    }

    public override void SetData()
    {
        // DataUpdate comes first because it replaces a lost or missing hero, and ShowNowPage then
        // activates a page that reads ShowHeroInfo at once.
        DataUpdate();
        ShowNowPage();
        SetHeroList();
        ShowTabs();
    }

    public override void ResumeUI()
    {
        DataUpdate();
        ShowTabs();
        base.ResumeUI();
    }

    void ShowTabs()
    {
        // The pattern hides a tab only if its function exists and is locked; a null function
        // leaves the tab visible.
        goMeridianTop.Active = FuncOf(MeridianPageIndex) is not { Unlocked: false };
        goRatingTop.Active = FuncOf(RatingPageIndex) is not { Unlocked: false };
        goTalentTop.Active = FuncOf(TalentPageIndex) is not { Unlocked: false };
    }

    public override void HideUI()
    {
        base.HideUI();
        Client.Me.SyncTotalBattlePower(null);
        Client.DataPack.AddAllWait();
    }

    /// <summary>Refreshes the title, the tabs' red dots and the strip after the hero has grown.</summary>
    public void DataUpdate() => SetInfo(ShowHeroInfo);

    public void SetInfo(HeroInfo? hero)
    {
        // Swaps the given object for the player's current HeroInfo of the same hero, which matters
        // when the board kept an older one. A hero no longer owned gives way to the first in the
        // list, and with no heroes at all the board stays unchanged.
        hero = hero?.Data.MyInfo ?? Client.Me.GetMyHeros().FirstOrDefault();
        if (hero == null)
            return;
        ShowHeroInfo = hero;
        // Remembers the HeroData and not the HeroInfo, so the note stays valid if the hero's info
        // object is replaced.
        HeroListBoard.LastSeen = hero.Data;
        txtTitle.Value = hero.RatedName("+");
        redPointCharacter.SetData(hero.CharacterNotifyMark);
        redPointSkill.SetData(hero.SkillNotifyMark);
        redPointMeridian.SetData(hero.MeridianNotifyMark);
        redPointRating.SetData(hero.RatingNotifyMark);
        redPointTalent.SetData(hero.TalentNotifyMark);
        loopListHero.RefreshItemData();
        Client.Hero.SetNewHeroRead(hero.Data.Data.ID, false);
    }

    /// <summary>Whether the page is unlocked; a locked page tells the player when it opens.</summary>
    public bool CheckFunc(int index) => IsOpen(index);

    public void ShowNowPage() => ShowPage(ShowCharacterIndex);

    public void ShowPage(int index)
    {
        if (!CheckFunc(index))
            return;
        ShowCharacterIndex = index;
        for (var i = 0; i < GoPages.Count; i++)
        {
            GoSelecteds[i].Active = i == index;
            // The open page is switched off too, although it may be the one to show. Turning it on
            // again after the loop makes its OnEnabled run, which fills it with the current hero;
            // without this, a change of hero would leave the old data on the page.
            GoPages[i].Active = false;
        }
        GoPages[index].Active = true;
    }

    public void SetHeroList()
    {
        var heroes = Client.Me.GetMyHeros();
        // If no hero has a lit mark for the page, the filter is dropped and the strip lists them
        // all instead of being empty.
        if (isEnterFromLv && heroes.FindAll(hero => FilterMark(hero)) is { Count: > 0 } marked)
            heroes = marked;
        loopListHero.setData(heroes, true, () =>
        {
            // Compares HeroData, so the hero is found even if the info objects differ. The strip
            // scrolls only from the sixth hero on and leaves two before the shown one: position 7
            // sets the index to 5, while position 4, or -1 for a hero the filter left out, does
            // not scroll.
            var position = heroes.FindIndex(hero => hero.Data == ShowHeroInfo.Data);
            if (position > 4)
                loopListHero.Index = position - 2;
        });
    }

    public void Equip(EquipInfo equipInfo) => characterPage.Equip(equipInfo);
    public void UnEquip(EquipInfo equipInfo, bool unInlay) => characterPage.UnEquip(equipInfo, unInlay);

    public void ShowHeroRatingUpEffect(bool isShow)
    {
        if (isShow)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Ranking_Up);
        HeroRatingUpEffect.instance?.Object.Active = true;
    }

    public void BtnChangeTeam() => ChangeTeamButton.Open();
}
