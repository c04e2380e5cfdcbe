/*
 * Loads the hero tables and answers lookups in them, and holds the signed-in player's skill points
 * and the hero red dots. InitData fills the tables and has ListHeroes turn each kind that players
 * can own into fifty numbered entries in heroList, which the indexer, the searches and the
 * enumeration read. InitInfo follows with the player's own state, and ResetInfo drops the skill
 * points and switches the heroes' dots off. Kinds and entries have separate ids, so check which of
 * the two a lookup expects.
 */
using System.Collections;

namespace GameClient;

/// <summary>All hero and monster definitions and their growth tables.</summary>
public partial class ModHero : ClientModule, IEnumerable<HeroData>
{
    /// <summary>How many heroes of one kind a player can own.</summary>
    public const int MAX_HERO_COUNT = 50;

    /// <summary>Whether a hero of a kind is still to be shown as new.</summary>
    internal readonly Dictionary<int, bool> NewHeroRead = [];

    readonly Dictionary<int, HeroGradeData> gradeDic = [];
    readonly OrderedDictionary<int, CareerData> careerList = [];
    readonly OrderedDictionary<int, BaseHeroData> dataDic = [];
    /// <summary>
    /// Keyed by entry, not by kind: kind 8001 has the entries 8001001 to 8001050. A kind that
    /// players can't own has one entry under its own id.
    /// </summary>
    readonly OrderedDictionary<int, HeroData> heroList = [];
    readonly OrderedDictionary<int, HeroFieldData> heroFieldList = [];

    /// <summary>The red dot for heroes, and its child for the hero guide.</summary>
    public readonly NotifyMark NotifyMark = new(), HeroFieldNotifyMark = new();

    /// <summary>Null while nobody is signed in.</summary>
    public SkillPoint? SkillPoint { get; private set; }

    /// <summary>The total experience at which each level is complete.</summary>
    public readonly SortedList<int, int> LevelExp = [];
    public readonly SortedList<int, HeroRankData> Ranks = [];
    public readonly SortedList<int, HeroRatingData> Ratings = [];
    public readonly Dictionary<int, HeroRatingSuit> RatingSuits = [];

    /// <summary>The highest base values among all heroes.</summary>
    public float MaxBaseLife, MaxArmor, MaxAttack;

    /// <summary>
    /// Takes an entry id such as 8001001; for the id of a kind use GetHeroDataBy.
    /// </summary>
    public HeroData? this[int heroID] => heroList.GetValueOrDefault(heroID);
    public BaseHeroData? GetBaseData(int id) => dataDic.GetValueOrDefault(id);
    public HeroFieldData? GetHeroField(int id) => heroFieldList.GetValueOrDefault(id);
    public CareerData? GetCareer(int careerID) => careerList.GetValueOrDefault(careerID);
    public HeroGradeData? GetGrade(int grade) => gradeDic.GetValueOrDefault(grade);
    /// <summary>
    /// Hands out the table itself, so a change by the caller changes it for everyone; GetAllCareers
    /// gives a new list instead.
    /// </summary>
    public Dictionary<int, HeroGradeData> GetGradeDic => gradeDic;
    public List<CareerData> GetAllCareers() => [.. careerList.Values];

    /// <param name="careerID">0 for all careers.</param>
    /// <param name="onlyHero">Whether to leave out kinds that players cannot own.</param>
    public List<BaseHeroData> GetAllDatas(int careerID, bool onlyHero) => [.. dataDic.Values.Where(data => Fits(data, careerID, onlyHero))];
    public List<HeroData> GetAllHeros(int careerID, bool onlyHero) => [.. heroList.Values.Where(hero => Fits(hero.Data, careerID, onlyHero))];

    static bool Fits(BaseHeroData data, int careerID, bool onlyHero) =>
        (careerID <= 0 || data.Career.ID == careerID) && (!onlyHero || data.IsHero);

    /// <param name="heroID">The id of a hero kind.</param>
    public List<HeroData> GetHeroDatas(int heroID) => [.. heroList.Values.Where(hero => hero.Data.ID == heroID)];

    /// <param name="heroId">The id of a hero kind.</param>
    public HeroData? GetHeroDataBy(int heroId) => Find(heroId, static (data, id) => data.ID == id);

    /// <param name="iconID">The id of an avatar picture.</param>
    public HeroData? GetHeroData(int iconID) => Find(iconID, static (data, id) => data.Icon.Content.ID == id);

    /// <summary>
    /// Walks the entries in list order and returns the first that fits, or null. For kind 8001 that
    /// is 8001001, as ListHeroes adds the entries by rising number. The id is passed on to the
    /// test, which lets callers use static lambdas.
    /// </summary>
    HeroData? Find(int id, Func<BaseHeroData, int, bool> fits)
    {
        foreach (var (_, hero) in heroList)
            if (fits(hero.Data, id))
                return hero;
        return null;
    }

    public IEnumerator<HeroData> GetEnumerator() => heroList.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// The count equals the highest rank only while the table runs from 1 without gaps.
    /// </summary>
    public int MaxRank => Ranks.Count;
    /// <summary>
    /// The row count less one, which is the top rating when the table runs from 0: six rows, 0 to
    /// 5, give 5.
    /// </summary>
    public int MaxRating => Ratings.Count - 1;
    public int MaxLevel => LevelExp.Count;

    public SystemFunc? GetFunc => Func("Hero");
    public SystemFunc? GetRatingFunc => Func("Hero.Rating");
    public SystemFunc? GetComboSkillFunc => Func("Hero.ComboSkill");
    public SystemFunc? GetTalentFunc => Func("Hero.UpgradeTalent");
    public SystemFunc? GetMeridianFunc => Func("Hero.UpgradeMeridian");
    public SystemFunc? GetMantraFunc => Func("Hero.Mantra");
    public SystemFunc? GetSkillFunc => Func("Hero.UpgradeSkill");
    public SystemFunc? GetDefuseFunc => Func("Hero.Defuse");
    public SystemFunc? GetUpRankFunc => Func("Hero.UpRank");
    public SystemFunc? GetFieldGuideFunc => Func("Hero.FieldGuide");
    static SystemFunc? Func(string name) => Client.FuncMgr.GetFunc(name);

    public float RankExpConvertSoulStone => Client.System.GetMiscValue<float>("Hero.RankExpConvertSoulStone");
    public float DefuseExpConvertRatio => Client.System.GetMiscValue<float>("Hero.DefuseExpConvertRatio");

    /// <summary>The star colour changes every three ranks.</summary>
    public string GetRankStarItemName(int rank) => rank <= 3 ? "StarYellowItem" : rank <= 6 ? "StarBlueItem" : "StarPurpleItem";
    /// <summary>
    /// Rank 4 gives 4 % 3 = 1 star and rank 5 gives 2; rank 6 has remainder 0 and gives 3. Rank 0
    /// gives 3 as well.
    /// </summary>
    public int GetRankStarCount(int rank) => rank % 3 is > 0 and var count ? count : 3;

    public override void InitData(DbAccess db)
    {
        HeroFieldNotifyMark.SetParentNotify(NotifyMark);
        db.Read("HeroCareer", careerList, row => new(row));
        db.Read("HeroRank", Ranks, row => new(row), "Rank");
        db.Read("HeroLevel", LevelExp, row => row.GetValue<int>("Exp"), "Level");
        db.Read("HeroGrade", gradeDic, row => new(row), "Grade");
        db.Read("HeroRating", Ratings, row => new(row), "Rating");
        db.Read("HeroData", dataDic, row => new(row));
        // Needs dataDic, so HeroData has to be read before this; earlier, heroList would stay
        // empty.
        ListHeroes();
        db.Read("HeroField", heroFieldList, row => new(row));
        db.Read("HeroRatingSuit", RatingSuits, row => new(row), "Rating");
    }

    void ListHeroes()
    {
        foreach (var (id, data) in dataDic)
        {
            // One entry under the kind's own id; skipping the rest also keeps these kinds out of
            // the highest values.
            if (!data.IsHero)
            {
                heroList.Add(id, new(id, data));
                continue;
            }
            // Multiplying by 1000 keeps the entries of two kinds apart as long as MAX_HERO_COUNT
            // stays below 1000. CastLead divides by the same number to get back to the kind.
            for (var i = 1; i <= MAX_HERO_COUNT; i++)
                heroList.Add(id * 1000 + i, new(id * 1000 + i, data));
            MaxBaseLife = Math.Max(MaxBaseLife, data.Life_a);
            MaxArmor = Math.Max(MaxArmor, data.Armor_a);
            MaxAttack = Math.Max(MaxAttack, data.Attack_a);
        }
    }

    public override void InitInfo(JObject json)
    {
        SkillPoint = NewSkillPoint(json["SkillPoint"].GetObject());
        if (json["Hero"].GetObject() is { } heroes)
        {
            foreach (var hero in heroes)
                Client.Me.AddHero(new(hero.AsObject()));
            // Runs after the loop, so that it sees all heroes together.
            Client.Me.RefreshOwnComboSkills();
        }
        foreach (var (_, field) in heroFieldList)
            if (field.SoulStone != null)
                field.NotifyEnabled = true;
        ReadNewHeroes();
    }

    static SkillPoint NewSkillPoint(JObject? json)
    {
        // The maximum and the restore time depend on the VIP level, so the player's own data has
        // to be there before this runs.
        var vip = Client.Me.VIPLevel.Data;
        var points = new SkillPoint(vip.SkillPointMax, RestoreTime(vip));
        // Without saved points the pool starts full.
        if (json != null)
            points.Init(json);
        else
            points.SetValue(points.MaxValue, 0);
        return points;
    }

    /// <summary>Returns the seconds needed to restore one skill point.</summary>
    internal static int RestoreTime(VIPLevelData vip) => Limits.RestoreTime(Client.System.GetMiscValue<int>("Hero.SpRestoreTime"), vip.SpRestoreRate);

    public override void OnClockSet() => SkillPoint?.FollowClock();

    /// <summary>
    /// Has to run while Client.Me still holds the old heroes; afterwards their marks could not be
    /// reached from here.
    /// </summary>
    public override void ResetInfo()
    {
        // They would keep the red dots of the next state's heroes lit.
        foreach (var hero in Client.Me.GetHeroEnumerator())
            hero.NotifyEnabled = false;
        SkillPoint = null;
    }
}
