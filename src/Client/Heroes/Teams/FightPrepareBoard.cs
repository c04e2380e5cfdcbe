using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// The formation board, on which every kind of battle sets its team. It edits a copy of that team; what differs between the
/// kinds stands in their <see cref="Formation"/>.
/// </summary>
public sealed partial class FightPrepareBoard : DialogUI<FightPrepareBoard>
{
    const int BoostPerHelper = 5;

    static readonly Color hintColor = new(80 / 255f, 163 / 255f, 171 / 255f);
    static readonly Purpose<FightPrepareClass> fightClass = new(FightPrepareClass.None);
    static readonly Purpose<TeamInfo?> editedTeam = new(null);
    static readonly Purpose<CareerData?> shownCareer = new(null);

    public static BaseUIInfo ThisInfo = new(UIType.Menu_FightPrepare,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Adventure/FightPrepareBoard"])
    {
        SortIndex = 0,
    };

    public LoopListContent scrollContent;
    public LoopListContent looplistBuff;
    public SceneObject goNoCombo;
    public Image imgBattlePowerIcon;
    public Text labBattlePower;
    public Text txtTip;
    public Image imgTip;
    public SceneObject goNoHero;
    public Text txtNoHero;
    public SceneObject goCommonTeamInfo;
    public List<FightPrepareTagButton> tagButtons = [];
    public SceneObject goSave;

    /// <summary>The heroes who stand above the slots, in slot order.</summary>
    public List<HeroFigure> figures = [];

    Formation formation;
    TeamInfo teaminfo;
    List<HeroInfo> allMyHeros = [];
    Dictionary<CareerData, List<HeroInfo>> dicMyHeros = [];

    /// <summary>The player has changed the team since it was last saved.</summary>
    bool isUnsaved;

    /// <summary>The battle for which the team is set.</summary>
    public static FightPrepareClass FightClass { get => fightClass.Value; set => fightClass.Value = value; }

    /// <summary>The copy that is being edited.</summary>
    public TeamInfo TeamInfo => teaminfo;
    public bool HasFreeSlot => teaminfo.ActualCount < teaminfo.HerosLimit;

    public static void Show() => Show(FightClass);

    /// <summary>Opens the board for a battle, and for the stage in <see cref="UIInfo.battleLevel"/> where it has one.</summary>
    public static void Show(FightPrepareClass fightClass) => Show(fightClass, UIInfo.battleLevel);

    public static void Show(FightPrepareClass fightClass, MapInfo? stage) => UI.Dialog.ShowUI<FightPrepareBoard>(ThisInfo, () =>
    {
        FightClass = fightClass;
        UIInfo.battleLevel = stage;
        editedTeam.Value = null;
        shownCareer.Value = null;
    });

    public override void SetData()
    {
        goCommonTeamInfo.Active = true;
        if (allMyHeros.Count == 0)
            LoadTeam();
        txtNoHero.Value = formation.NoHeroText;
        SetHeroListData(shownCareer.Value);
        SetTagButtons();
    }

    void LoadTeam()
    {
        formation = Formation.Of(FightClass);
        allMyHeros = formation.GetHeroes();
        dicMyHeros = HeroInfoListExt.SplitByCareer(allMyHeros);
        isUnsaved = editedTeam.Value != null;
        teaminfo = editedTeam.Value ??= FirstTeam();
        for (var slot = teaminfo.TotalCount - 1; slot >= 0; slot--)
            if (teaminfo.GetHero(slot) is { Data.MyInfo: null }) // He was dismantled while another menu covered the board.
                teaminfo.RemoveHero(slot);
        txtTip.Color = formation.Advice == null ? hintColor : Color.Red;
        imgTip.Sprite = Sprite.Find(formation.Advice == null ? "well-dark" : "row"); // Red is hard to read on ink.
        if (formation.Advice is { } advice)
            txtTip.Value = $"提示：{advice}";
        if (FightClass == FightPrepareClass.ImmortalTask)
            imgBattlePowerIcon.Sprite = AtlasManager.GetSprite("Icon_UI_Time");
        PlaceIcons();
        CheckTeamHeros();
    }

    /// <summary>In the conquest tower, heroes stay fallen until it is reset.</summary>
    internal static bool IsFallen(HeroInfo hero) => FightClass == FightPrepareClass.Conquest && hero.ConquestLife <= 0;

    /// <summary>Who has never set this team begins with that of the campaign.</summary>
    TeamInfo FirstTeam()
    {
        var team = formation.CopyTeam();
        if (team.ActualCount > 0 || FightClass == FightPrepareClass.ImmortalTask)
            return team;
        foreach (var hero in Client.Campaign.Team.Heros)
            if (hero != null && !IsFallen(hero) && allMyHeros.Exists(able => able.Data.ID == hero.Data.ID))
                team.SetHero(hero.Data.ID, -1);
        return team;
    }

    public override void HideUI()
    {
        if (isUnsaved && !FightGate.IsAway && !teaminfo.IsSame(formation.CopyTeam()))
            TextTip.Show($"新阵容没有保存，点「{SaveTeamButton.Label}」才会生效");
        isUnsaved = false;
        allMyHeros = [];
        dicMyHeros.Clear();
        DestroyIcons();
        base.HideUI();
    }

    /// <param name="career">Null lists the heroes of all careers.</param>
    public void SetHeroListData(CareerData? career)
    {
        shownCareer.Value = career;
        var heroes = career == null ? allMyHeros : dicMyHeros.GetValueOrDefault(career) ?? [];
        goNoHero.Active = heroes.Count == 0;
        scrollContent.setData(heroes.ConvertAll(RowOf));
    }

    FightHeroData RowOf(HeroInfo hero)
    {
        var row = new FightHeroData(hero) { teamIndex = teaminfo.Heros.FindIndex(member => member?.Data.ID == hero.Data.ID) };
        if (row.teamIndex >= 0 && flyIcons[row.teamIndex] is var icon && icon)
        {
            row.isSelect = true;
            row.flyIcon = icon;
            icon.CheckIconData(row);
        }
        return row;
    }

    /// <summary>Careers of one name share a tab.</summary>
    public void SetTagButtons()
    {
        var careers = Client.Hero.GetAllCareers().FindAll(dicMyHeros.ContainsKey);
        foreach (var (i, tab) in tagButtons.Index())
        {
            tab.Object.Active = i < careers.Count;
            if (i < careers.Count)
                tab.SetData(careers[i], isShown: careers[i] == shownCareer.Value);
        }
    }

    /// <summary>Places a hero by the team's own rule. Returns the slot, or -1 when the hero can't join.</summary>
    public int AutoAddTeamMember(HeroInfo hero)
    {
        var limit = Client.Game.FrontHeroLimit(FightClass);
        if (limit > 0 && TeamInfo.IsArmoured(hero) && teaminfo.Heros.OfType<HeroInfo>().Count(TeamInfo.IsArmoured) >= limit)
            return -1;
        var index = teaminfo.SetHero(hero.Data.ID, -1);
        isUnsaved |= index >= 0;
        CheckTeamHeros();
        if (FocusManager.Ins.Enable && index >= 0 && (!HasFreeSlot || teaminfo.ActualCount == allMyHeros.Count))
            FocusManager.Ins.FocusDelayed(goSave.Get<FocusItem>());
        return index;
    }

    public void RemoveTeamMember(int index)
    {
        teaminfo.RemoveHero(index);
        isUnsaved = true;
        CheckTeamHeros();
    }

    public void SaveTeam()
    {
        var refusal =
            teaminfo.Leader == null ? "请先设置出战阵容！"
            : teaminfo.HasWorkingHero ? "队伍中含有勤务殿任务中英雄，请重新选择"
            : FightClass == FightPrepareClass.ImmortalTask && teaminfo.HasInHookHero ? "队伍中含有战役中的英雄，请重新选择"
            : null;
        if (refusal != null)
        {
            TextTip.Show(refusal);
            return;
        }
        var kind = FightClass; // Saving may lead back to another page.
        formation.Save(teaminfo);
        Client.EventMgr.SendEvent(EventEnum.Game_SetTeam, kind, teaminfo);
    }

    /// <summary>Refreshes everything that depends on the team.</summary>
    public void CheckTeamHeros()
    {
        RefreshFigures();
        RefreshComboSkill();
        if (FightClass == FightPrepareClass.ImmortalTask)
            RefreshImmortalTime();
        else
            RefreshBattlePower();
    }

    void RefreshFigures()
    {
        foreach (var (slot, figure) in figures.Index())
        {
            var look = teaminfo.GetHero(slot)?.Data.Data.Prefab ?? "";
            if (look == figure.Hero)
                continue;

            // Switching the figure off and on replays its entrance.
            figure.Object.Active = false;
            figure.Hero = look;
            figure.Object.Active = look != "";
        }
    }

    public void RefreshComboSkill()
    {
        var combos = Client.Skill.GetComboSkillList(teaminfo.Heros) ?? [];
        goNoCombo.Active = combos.Count == 0;
        looplistBuff.setData(combos.ConvertAll(combo => combo.SkillInfo));
    }

    public void RefreshBattlePower() => labBattlePower.Value = $"{Math.Max(teaminfo.TotalBattlePoint, 0):#,0}";

    public void RefreshImmortalTime()
    {
        var guildBoost = Client.Me.Guild?.LevelData.ImmortalBoost ?? 0;
        var boost = guildBoost + BoostPerHelper * Math.Max(teaminfo.ActualCount - 1, 0);
        labBattlePower.Value = boost > 0 ? $"时间 -{boost}%" : "无加速";
    }
}
