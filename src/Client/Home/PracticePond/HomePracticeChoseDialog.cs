/*
 * Offers the caller's heroes and hands the chosen one back through a callback. Show stores the
 * list and the callback, and SetData relies on them being there when it draws. Clicking a cell
 * sends a flying icon to the main slot, and choseInfo changes only when it lands. While it flies,
 * isMove turns away further clicks and the confirm button, so the hero confirmed is the one in the
 * slot.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Lets the player choose the hero who goes into the pond.</summary>
public sealed class HomePracticeChoseDialog : DialogUI
{
    const int AllCareers = 0;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HomePracticeHero, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Home/HomePracticeChoseDialog"]);

    public CommonHeroIconBase goHeroIcon;
    public CommonHeroFlyItem flyIcons;
    public LoopListContent scrollContent;
    public SceneObject goEmpty;
    public SceneObject goConfirm;

    List<HeroInfo> heroList = [];
    /// <summary>
    /// Null until the first flight has ended; BtnConfirm then asks for a choice instead of closing.
    /// </summary>
    HeroInfo? choseInfo;
    bool isMove;
    /// <summary>
    /// Starts at 0, the value of AllCareers, which matches the unfiltered list drawn by SetData.
    /// </summary>
    int currentType;
    Action<HeroInfo>? OnClickOK;

    public static void Show(List<HeroInfo> hero, Action<HeroInfo>? ok) => UI.Dialog.ShowUI<HomePracticeChoseDialog>(ThisInfo, dialog =>
    {
        dialog.heroList = hero;
        dialog.OnClickOK = ok;
    });

    public override void SetData()
    {
        goHeroIcon.Object.Active = false;
        flyIcons.Object.Active = false;
        ShowHeroes(heroList);
    }

    /// <param name="career">The ids of careers are flags: one tab lists both kinds of guard.</param>
    public void SelectCareer(int career)
    {
        if (career == currentType)
            return;
        currentType = career;
        // Tests shared bits and not equality: a career of 6 keeps heroes whose ID is 2 or 4 and
        // drops those with 1. It filters the full heroList each time, so one tab does not narrow
        // the next.
        ShowHeroes(heroList.FindAll(hero => career == AllCareers || (hero.Data.Data.Career.ID & career) != 0));
    }

    void ShowHeroes(List<HeroInfo> heroes)
    {
        goEmpty.Active = heroes.Count == 0;
        scrollContent.setData(heroes, () =>
        {
            foreach (var cell in scrollContent.GetItemList().OfType<HeroSimplyItem>())
            {
                cell.OnClick = Choose;
                cell.Object.Tag = "first";
            }
        });
    }

    void Choose(HeroSimplyItem cell)
    {
        if (isMove || cell.info is not { } hero)
            return;
        isMove = true;
        flyIcons.Object.Active = true;
        flyIcons.SetData(hero);
        // The callback uses the hero captured at the click and not cell.info, which may belong to
        // another hero by then if the list has reused the cell.
        flyIcons.SetPos(cell.Place.Position, goHeroIcon.Place.Position, () =>
        {
            isMove = false;
            choseInfo = hero;
            flyIcons.Object.Active = false;
            goHeroIcon.Object.Active = true;
            goHeroIcon.SetData(hero);
            if (FocusManager.Ins.Enable)
                FocusManager.Ins.FocusDelayed(goConfirm.Get<FocusItem>());
        });
    }

    public void BtnConfirm()
    {
        if (isMove)
            return;
        if (choseInfo == null)
            TextTip.Show("请选择英雄");
        else if (OnClickOK != null)
        {
            // Closes before the callback, because the callback may open the next dialog, as the
            // one from PracticePondItem does. In the other order CloseUI could close that new
            // dialog.
            UI.Dialog.CloseUI();
            OnClickOK(choseInfo);
        }
    }
}
