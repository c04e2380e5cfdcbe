namespace GameClient;

public partial class MeInfo
{
    /// <summary>Keyed by <see cref="HeroData"/> id. Several heroes may be of the same kind.</summary>
    readonly Dictionary<int, HeroInfo> myHeros = [];

    /// <summary>The hero that represents the player: the chosen one, or else the avatar's, or else the first.</summary>
    public int DefaultRoleID
    {
        get => myHeros.ContainsKey(defaultRoleID) ? defaultRoleID
            : Role != null && myHeros.ContainsKey(Role.ID) ? Role.ID
            : GetMyHeros().FirstOrDefault()?.Data.ID ?? defaultRoleID;
        set => defaultRoleID = value;
    }

    /// <summary>The hero who speaks and walks for the player. An avatar may be a picture that shows none.</summary>
    public HeroData? Figure => Role ?? Client.Hero[DefaultRoleID];

    public int MyHerosCount => myHeros.Count;
    public List<HeroInfo> UnSortMyHeros => [.. myHeros.Values];
    public Dictionary<int, HeroInfo>.ValueCollection GetHeroEnumerator() => myHeros.Values;

    public HeroInfo? GetMyHero(int heroID) => myHeros.GetValueOrDefault(heroID);
    public List<HeroInfo> GetMyHeros() => ModHero.SortHeroInfo(UnSortMyHeros);

    /// <summary>Returns the playable heroes of the catalogue, owned ones first.</summary>
    /// <param name="careerID">0 for all careers. Careers of the same name count as one.</param>
    public List<HeroData> GetAllHeros(int careerID)
    {
        var careers = Client.Hero.GetAllCareers();
        var name = careers.Find(career => career.ID == careerID)?.Name;
        var heroes = careerID == 0
            ? Client.Hero.GetAllHeros(0, onlyHero: true)
            : [.. careers.Where(career => career.Name == name).SelectMany(career => Client.Hero.GetAllHeros(career.ID, onlyHero: true))];
        return ModHero.SortHeroData(heroes, canUnlockFirst: true);
    }

    /// <param name="heroId">The id of a hero kind.</param>
    public bool HasHeroInClass(int heroId)
    {
        foreach (var hero in myHeros.Values)
            if (hero.Data.Data.ID == heroId)
                return true;
        return false;
    }

    /// <param name="heroId">The id of a hero kind.</param>
    public List<HeroInfo> GetMyHerosBy(int heroId) => [.. myHeros.Values.Where(hero => hero.Data.Data.ID == heroId)];

    public int GetTotalBattlePower()
    {
        var total = 0;
        foreach (var hero in myHeros.Values)
            total += hero.BattlePoint;
        return total;
    }

    public void AddHero(HeroInfo info)
    {
        if (Client.IsInited)
            Client.Hero.SetNewHeroRead(info.Data.Data.ID, true);
        if (!myHeros.TryAdd(info.Data.ID, info))
        {
            Log.Error($"Already have hero {info.Data.ID} !");
            return;
        }
        if (Client.IsInited)
            RefreshOwnComboSkills();
        var id = info.Data.ID;
        Client.EventMgr.SendEvent(EventEnum.Hero_GetNewHero, id);
        info.Level.OnLevelChange += (old, now) => Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeLevel, id, old, now);
        info.Rank.OnUpgrade += (old, now) => Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeRank, id, old, now);
        info.Rating.OnUpgrade += (old, now) => Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeRating, id, old, now);
    }

    public void RemoveMyHero(int heroID) => myHeros.Remove(heroID);

    /// <summary>Returns the combos for which the player owns all heroes.</summary>
    public List<ComboSkillInfo> GetOwnComboSkills() => [.. Client.Skill.GetComboSkillDatas(null, ComboSkillType.Own)
        .Where(combo => combo.ComboHeros.TrueForAll(HasHeroInClass)).Select(combo => new ComboSkillInfo(combo))];

    /// <summary>Applies the owned combos to all heroes and reports them to the server.</summary>
    public void RefreshOwnComboSkills()
    {
        var combos = GetOwnComboSkills();
        foreach (var hero in myHeros.Values)
            hero.LoadOwnComboSkills(combos);
        SyncComboSkill(JArray.From(combos, combo => combo.ComboSkillData.ID), null);
    }
}
