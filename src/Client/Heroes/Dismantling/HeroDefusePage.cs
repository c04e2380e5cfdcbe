/*
 * Keeps the heroes chosen for dismantling in defuseHeroList. Rows and grade ticks change it
 * through AddHero, RemoveHero and SelectHeroGrade, and the rows read their ticks from it.
 * BtnDefuse leads to Defuse, directly or through a warning, and Client.Hero.Defuse sends the
 * request. Its reply raises Hero_Defuse, on which OnDefuse rebuilds the list with nothing chosen.
 */
namespace GameUI;

/// <summary>A page on which the player gives up heroes, one by one or by whole grades, for their soul stones.</summary>
public class HeroDefusePage : Singleton<HeroDefusePage>
{
    /// <summary>From this rank on the player is asked first.</summary>
    const int HighRank = 3;

    public LoopListContent looplistDefuse;
    public List<HeroDefuseGradeItem> gradeItemList = [];
    public Text txtCount;

    readonly List<HeroInfo> defuseHeroList = [];
    List<HeroInfo> myHeroList = [];

    public bool HasHighRankHero => defuseHeroList.Exists(hero => hero.Rank >= HighRank);

    protected override void OnEnabled()
    {
        SetDefuseListData();
        Client.Arena.RefreshDefenceTeam(null);
        Client.EventMgr.Listen(this, OnDefuse, EventEnum.Hero_Defuse);
    }

    /// <summary>Lists the player's heroes with nothing ticked.</summary>
    public void SetDefuseListData()
    {
        myHeroList = Client.Me.GetMyHeros();
        defuseHeroList.Clear();
        gradeItemList.ForEach(grade => grade.SetSelected(false));
        // The selection is emptied before this, because a row asks ContainsHero for its tick when
        // it gets its hero.
        looplistDefuse.Refill(myHeroList);
        ShowCount();
    }

    public bool ContainsHero(HeroInfo hero) => defuseHeroList.Contains(hero);

    public void AddHero(HeroInfo hero)
    {
        // A hero may have been ticked singly before the whole grade is, and must not be listed
        // twice.
        if (!ContainsHero(hero))
            defuseHeroList.Add(hero);
        ShowCount();
    }

    public void RemoveHero(HeroInfo hero)
    {
        defuseHeroList.Remove(hero);
        ShowCount();
    }

    void ShowCount() => txtCount.Value = $"已选择 {defuseHeroList.Count} 位英雄";

    /// <summary>Ticks or unticks all heroes of a grade that can be dismantled.</summary>
    public void SelectHeroGrade(bool isSelected, int grade)
    {
        // Grades go by InitRank, whereas the warning in BtnDefuse goes by Rank. The loop changes
        // only defuseHeroList, so it can walk myHeroList meanwhile.
        foreach (var hero in myHeroList.Where(hero => hero.Data.Data.InitRank == grade))
        {
            if (isSelected && ModHero.GetDefuseRefusal(hero) == null)
                AddHero(hero);
            else
                RemoveHero(hero);
        }
        looplistDefuse.RefreshItemData();
    }

    public void BtnDefuse()
    {
        if (defuseHeroList.Count == 0)
            TextTip.Show("未选择英雄");
        else if (HasHighRankHero)
            NoticeTip.Warn("将分解选中的英雄，<color=\"#AC302DFF\">包含高品质英雄</color>，是否继续？", Defuse);
        else
            Defuse();
    }

    void Defuse()
    {
        if (!RoomCheck.Fits(Client.Hero.CalcDefuseConvert(defuseHeroList)))
            return;
        // Client.Hero.Defuse copies the list at once, so the Clear that OnDefuse sets off doesn't
        // empty the list of dismantled heroes that the event carries.
        Client.Hero.Defuse(defuseHeroList, (success, rewards, equips) =>
        {
            if (success)
                GetItemDialog.Show("分解返还", rewards, equips, null, true);
        });
    }

    /// <param name="args">The list of dismantled heroes.</param>
    public void OnDefuse(EventEnum e, params object[] args)
    {
        CharacterBoard.ForgetDialogsOfLostHeroes();
        SetDefuseListData();
        Client.Player.GetHeadIconList().ForEach(icon => icon.CheckNotify());
        var avatar = Client.Me.Avatar?.Content.SpriteName;
        // The heroes were removed before the event and myHeroList has just been reloaded, so first
        // is one who remains. With no hero left the avatar isn't changed.
        if (((List<HeroInfo>)args[0]).Exists(hero => hero.Data.Data.Icon.Content.SpriteName == avatar) && myHeroList is [var first, ..])
            Client.Me.ChangeAvatar(first.Data.Data.Icon.Content.ID, null);
    }
}
