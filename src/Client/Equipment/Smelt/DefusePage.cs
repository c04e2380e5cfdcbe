namespace GameUI;

/// <summary>Smelts pieces from the bag, picked one by one or by whole grades.</summary>
public sealed class DefusePage : EquipPage
{
    /// <summary>The panel with the grade toggles, and the hint whose place it takes.</summary>
    public SceneObject goSelect;
    public SceneObject goHint;
    public SceneObject goNoItems;
    public SceneObject goEffect;
    public LoopListContent looplistEquip;

    /// <summary>One for each grade, from grade 1.</summary>
    public List<Toggle> toggles = [];
    public Text txtStaminaCost;

    static readonly Purpose<Picks?> keptPicks = new(null);

    readonly HashSet<EquipInfo> defuseEquips = [];
    List<EquipInfo> canDefuseEquips = [];
    Picks picks = new();

    public static DefusePage? instance { get; private set; }

    int StaminaCost => defuseEquips.Sum(piece => piece.GetGradeData()?.DefuseStamin ?? 0);

    internal static void Forget() => keptPicks.Value = null;

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }

    protected override void OnEnabled()
    {
        picks = keptPicks.Value ??= new();
        maxLevel = picks.Level ?? maxLevel;
        foreach (var (i, toggle) in toggles.Index())
            toggle.SetQuietly(picks.Grades.Contains(i));
        ShowGrades(picks.ShowsGrades);
        base.OnEnabled();
        defuseEquips.Clear();
        defuseEquips.UnionWith(picks.Pieces);
        ShowChanges();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        picks.Level = maxLevel;
        picks.Grades = [.. toggles.Index().Where(static entry => entry.Item.On).Select(static entry => entry.Index)];
        picks.ShowsGrades = goSelect.Active;
        picks.Pieces = [.. defuseEquips];
        goEffect.Active = false;
    }

    public override void SetListData()
    {
        RefreshData();
        UpdateInfo();
    }

    /// <summary>Without a grade switched on, lists every piece and selects none. Otherwise lists and selects the pieces of those grades.</summary>
    public void RefreshData()
    {
        canDefuseEquips = FindPieces();
        defuseEquips.Clear();
        if (toggles.Exists(static toggle => toggle.On))
            defuseEquips.UnionWith(canDefuseEquips);
    }

    List<EquipInfo> FindPieces()
    {
        List<int> selectGrades = [.. Enumerable.Range(1, toggles.Count).Where(grade => toggles[grade - 1].On)];
        return Client.Equip.allEquipList.FindAll(piece =>
            !piece.IsBind && piece.HeroLevel <= maxLevel && (selectGrades.Count == 0 || selectGrades.Contains(piece.Grade)));
    }

    public void UpdateInfo()
    {
        goNoItems.Active = canDefuseEquips.Count == 0;
        looplistEquip.setData(canDefuseEquips);
        RefreshCosts();
    }

    /// <summary>A fight may have brought new pieces, and the tip of a listed one can put it on a hero, whose old piece then comes to the bag.</summary>
    public override void ShowChanges()
    {
        canDefuseEquips = FindPieces();
        defuseEquips.IntersectWith(canDefuseEquips);
        goNoItems.Active = canDefuseEquips.Count == 0;
        looplistEquip.Refill(canDefuseEquips);
        base.ShowChanges();
    }

    protected override void RefreshCosts() => txtStaminaCost.Value = CostText(Client.Me.Stamina.NowValue, StaminaCost);

    public bool IsSelected(EquipInfo info) => defuseEquips.Contains(info);

    public void OnSelected(EquipInfo info, bool isSelected)
    {
        if (isSelected)
            defuseEquips.Add(info);
        else
            defuseEquips.Remove(info);
        RefreshCosts();
    }

    public void OnToggleChange() => SetListData();

    void SelectNoGrade()
    {
        foreach (var toggle in toggles)
            toggle.SetQuietly(false);
    }

    public void BtnMutiSelect()
    {
        defuseEquips.Clear();
        looplistEquip.RefreshItemData();
        RefreshCosts();
        ShowGrades(!goSelect.Active);
    }

    void ShowGrades(bool shown)
    {
        goSelect.Active = shown;
        goHint.Active = !shown;
    }

    public void BtnDefuse()
    {
        if (defuseEquips.Count == 0)
            TextTip.Show("先去选择要熔炼的装备或者去打造装备吧！");
        else if (CheckStamina(Client.Me.Stamina.NowValue, StaminaCost, "活力不足，快去购买活力或等待恢复吧！"))
            Client.Equip.Defuse(canDefuseEquips.FindAll(IsSelected), OnDefused);
    }

    void OnDefused(bool success, List<RewardItemInfo>? rewards, List<EquipInfo>? pieces)
    {
        if (!success || !this)
            return;

        if (toggles.Exists(static toggle => toggle.On))
        {
            // Otherwise the pieces that the player has spared would be selected again.
            SelectNoGrade();
            SetListData();
        }
        else
            ShowChanges();
        AudioController.Instance.PlayUISfx(AudioName.Audio_EquipStore_Breakdown);
        PlayShielded(goEffect, 1, () => GetItemDialog.Show("熔炼获得", rewards, pieces, null, true));
    }

    /// <summary>What the player has chosen, for when a menu has covered the page.</summary>
    sealed class Picks
    {
        public int? Level;
        public int[] Grades = [];
        public bool ShowsGrades;
        public EquipInfo[] Pieces = [];
    }
}
