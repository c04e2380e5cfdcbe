/*
 * Holds the dismantle mode of the hero list: which heroes are ticked, which buttons show, and the
 * request to dismantle. Cells call TickByGrade while they are drawn and add or remove heroes on a
 * tap, then read ContainsHero to draw their tick. SetDefuseMode starts and ends the mode with no
 * ticks, and BtnDefuse sends the ticked heroes and comes back through OnDefused.
 */
namespace GameUI;

public partial class HeroListBoard
{
    /// <summary>The buttons that enter the mode, leave it, and dismantle the ticked heroes.</summary>
    public SceneObject goShowDefuse, goCancleDefuse, goBtnDefuse;
    public SceneObject goShowField;
    public Text txtDefuseCount;

    readonly List<HeroInfo> defuseHeros = [];

    /// <summary>The grade filter must not tick these again.</summary>
    readonly HashSet<HeroInfo> untickedByHand = [];

    public bool IsDefuse { get; private set; }

    /// <summary>
    /// False just for a function that exists and is locked; a null function counts as open.
    /// </summary>
    static bool CanDefuse => Client.Hero.GetDefuseFunc is not { Unlocked: false };

    public bool ContainsHero(HeroInfo hero) => defuseHeros.Contains(hero);

    public void AddDefuseHero(HeroInfo hero)
    {
        if (!ContainsHero(hero))
            defuseHeros.Add(hero);
        ShowTickCount();
    }

    public void RemoveDefuseHero(HeroInfo hero)
    {
        // Remembered only if it really was ticked, so that TickByGrade skips it when its cell is
        // drawn again.
        if (defuseHeros.Remove(hero))
            untickedByHand.Add(hero);
        ShowTickCount();
    }

    /// <summary>Ticks a hero of a chosen grade. Cells call it, so only heroes that the list has shown are ticked.</summary>
    public void TickByGrade(HeroInfo hero)
    {
        if (IsDefuse && ChooseGrades.Contains(hero.Data.Data.InitRank) && !untickedByHand.Contains(hero) && ModHero.GetDefuseRefusal(hero) == null)
            AddDefuseHero(hero);
    }

    void ClearTicks()
    {
        defuseHeros.Clear();
        untickedByHand.Clear();
        ShowTickCount();
    }

    void ShowTickCount() => txtDefuseCount.Value = defuseHeros.Count > 0 ? $"分解（{defuseHeros.Count}）" : "分解";

    void SetDefuseMode(bool on)
    {
        IsDefuse = on;
        ClearTicks();
        ShowDefuseMode();
    }

    /// <summary>A ticked hero may have got something to do meanwhile.</summary>
    void ShowDefuseMode()
    {
        goBtnDefuse.Active = goCancleDefuse.Active = IsDefuse;
        goShowDefuse.Active = !IsDefuse && CanDefuse;
        goShowField.Active = !IsDefuse;
        // Drops ticked heroes that now have a refusal, without noting them as unticked by hand, so
        // the grade filter may tick them again later.
        defuseHeros.RemoveAll(static hero => ModHero.GetDefuseRefusal(hero) != null);
        ShowTickCount();
    }

    public void BtnShowDefuse()
    {
        if (!CanDefuse)
            return;
        SetDefuseMode(!IsDefuse);
        // Cells read IsDefuse while they refresh, so the tick boxes follow the new mode after this
        // call.
        scrollContent.RefreshItemData();
    }

    public void BtnDefuse()
    {
        if (!FuncLock.Pass(Client.Hero.GetDefuseFunc, isSilent: true) || !IsDefuse)
            return;
        if (defuseHeros.Count == 0)
            TextTip.Show("请先选择要分解的英雄！");
        else
            Client.Hero.Defuse(defuseHeros, OnDefused);
    }

    void OnDefused(bool success, List<RewardItemInfo> rewards, List<EquipInfo> equips)
    {
        if (!success)
            return;
        // Comes before the check of this, because the heroes are gone even if the board was closed
        // before the reply.
        CharacterBoard.ForgetDialogsOfLostHeroes();
        if (this)
        {
            // Ends the mode before the list is refilled, since the cells read the mode and the
            // ticks while they are drawn.
            SetDefuseMode(false);
            RefreshInfo(isNew: false);
        }
        GetItemDialog.Show("分解获得", rewards, equips, null, true);
    }
}
