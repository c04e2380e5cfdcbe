/*
 * Draws one grid of a pond and turns its buttons into requests. RefreshData sets the widgets from
 * the grid's state and hides the buttons in a friend's pond. Adding a hero passes through two
 * dialogs, first the hero and then the way to train, before PutInHero is called. Finishing calls
 * PutOutHero and ends in the result dialog. The handlers of these requests call RefreshData, since
 * the grid may have changed.
 */
namespace GameUI;

/// <summary>A row of the pond's board: one place, locked, free or taken.</summary>
public sealed class PracticePondItem : ListCell<PracticeGridInfo>
{
    public Image imgUnlock;
    public Image imgEmpty;
    public Image imgAddRedPoint;
    public Image imgUnlockRedPoint;
    public Image imgFinishRedPoint;
    public SceneObject goUnlockBtn;
    public SceneObject goTimeTip;
    public Text txtTime;
    public Text txtName;
    public Slider barTime;
    public SceneObject goAddBtn;
    public SceneObject goFinishBtn;
    public CommonHeroIconBase HeroIcon;
    public ItemAmountTipItem UnlockTip;

    public PracticeGridInfo Info => info;

    public override void RefreshData()
    {
        // A reply can arrive after the row is gone, and its widgets must not be touched then.
        if (!this)
            return;
        var isMy = Info.pondInfo.IsMy;
        var hero = Info.HeroInfo;
        txtName.Value = hero?.Data.Data.Name ?? (Info.IsUnlock ? "空着的池位" : "未开的池位");
        UnlockTip.SetData(Info.GridData.OpenCost, "解锁");
        UnlockTip.Object.Active = isMy && !Info.IsUnlock;
        imgEmpty.Object.Active = Info.IsCanPut;
        imgUnlock.Object.Active = !Info.IsUnlock;
        goUnlockBtn.Active = isMy && !Info.IsUnlock;
        goAddBtn.Active = isMy && Info.IsCanPut;
        // Shown as soon as a hero sits here, even before the training ends; BtnFinish answers an
        // early click with a tip.
        goFinishBtn.Active = isMy && Info.IsUnlock && hero != null;
        imgAddRedPoint.Object.Active = Info.IsCanPut;
        imgUnlockRedPoint.Object.Active = Info.IsCanUnlock;
        imgFinishRedPoint.Object.Active = Info.IsHaveHero && Info.IsFinish;
        HeroIcon.Object.Active = hero != null;
        goTimeTip.Active = hero != null;
        if (hero == null)
            return;
        HeroIcon.SetData(hero);
        txtTime.Value = Info.IsFinish ? "解锁完成" : CommonUtil.GetFullFormatTime(Info.LeftPracticTime);
        // With a duration of 3600 and 900 left the bar stands at 0.75. The finished case takes 1
        // without dividing, and the cast keeps the fraction.
        barTime.Value = Info.IsFinish ? 1 : 1 - (float)Info.LeftPracticTime / Info.Duration;
    }

    public void BtnAdd()
    {
        // Kept in a local because the dialogs outlast the click, and the row may show another grid
        // by the time the player has chosen.
        var grid = Info;
        // Offers only heroes who are not working, not in the pond already and not in a hook.
        var idle = Client.Me.GetMyHeros().FindAll(hero => !hero.IsWorking && !hero.isPractic && !hero.IsInHook);
        HomePracticeChoseDialog.Show(idle, hero =>
        {
            // A hero with full experience is not refused; the player only has to confirm first.
            if (hero.Level.IsMaxExp)
                NoticeTip.Warn($"{hero.Data.Data.Name}经验已满，侠士升级后修炼才有用。\n是否继续？", () => ChooseWay(hero));
            else
                ChooseWay(hero);
        });

        void ChooseWay(HeroInfo hero) => HomePracticeItemDialog.Show(way => grid.PutInHero(hero.Data.ID, way, Finished("开始修炼")));
    }

    public void BtnFinish()
    {
        if (!Info.IsFinish)
        {
            TextTip.Show("修炼未完成");
            return;
        }
        var hero = Info.HeroInfo!;
        // A copy, because PutOutHero changes hero.Level in place; without it the dialog would show
        // the new level twice. The hero is held in a local too, as the grid has let go of him when
        // the handler runs.
        var before = new HeroLevel(hero.Level.Level, hero.Level.Exp);
        Info.PutOutHero(success =>
        {
            // Comes before the success test, so the row is redrawn after a failure as well.
            RefreshData();
            if (success)
                HomeFinishPracticDialog.Show(hero, before, hero.Level);
        });
    }

    public void BtnUnlock()
    {
        var grid = Info;
        var cost = grid.GridData.OpenCost;
        // Checked before the question is asked, and again inside Unlock, since the player's items
        // may change while the notice is open.
        if (grid.IsCanUnlock)
            NoticeTip.Warn($"是否愿意花费{cost.Amount}个{cost.Data.Name}解锁修炼池?", "确认", () => grid.Unlock(Finished("解锁成功")));
        else
            HomeActions.ShowLack(cost.Data);
    }

    /// <summary>
    /// Builds the handler shared by adding and unlocking: the tip appears only on success, the
    /// redraw follows in both cases.
    /// </summary>
    Action<bool> Finished(string successTip) => success =>
    {
        if (success)
            TextTip.Show(successTip);
        RefreshData();
    };
}
