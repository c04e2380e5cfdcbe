using Game;

namespace GameUI;

/// <summary>Lists the player's heroes by the damage that they have dealt, while the fight goes on.</summary>
public abstract class DamageList : Component
{
    public SceneObject goTitle;
    public SceneObject goContent;

    /// <summary>One row for each slot of the team.</summary>
    public RealTimeDamageItem[] items = [];

    readonly List<RealTimeDamageItem> realItems = [];
    float firstDamage;
    bool hasDamage;
    double? lastProgress;

    public abstract List<HeroDamageStatis> Statistics { get; }

    protected abstract TeamInfo Team { get; }
    protected abstract bool HasBegun { get; }
    protected abstract Comparison<HeroDamageStatis> Order { get; }

    /// <summary>A number of the boss that changes with each hit, or null while there is no boss.</summary>
    protected abstract double? Progress { get; }

    protected override void OnEnabled()
    {
        goContent.Active = goTitle.Active = false;
        lastProgress = null;
    }

    protected override void OnDisabled()
    {
        hasDamage = false;
        firstDamage = 0;
        realItems.Clear();
    }

    protected override void OnFrame()
    {
        if (!hasDamage && HasBegun)
            StartDamage();
        if (!hasDamage || Progress is not { } progress || progress == lastProgress)
            return;
        lastProgress = progress;
        RefreshRanking();
    }

    public void StartDamage()
    {
        hasDamage = goContent.Active = goTitle.Active = true;
        realItems.Clear();
        foreach (var (slot, item) in items.Index())
        {
            var hero = Team.GetHero(slot);
            item.list = this;
            item.SetData(hero, realItems.Count);
            if (hero != null)
                realItems.Add(item);
        }
    }

    public void RefreshRanking()
    {
        var lines = Statistics;
        lines.Sort(Order);
        for (var i = 0; i < lines.Count; i++)
            if (GetItem(lines[i].Hero) is var item && item)
                item.SetRanking(lines, i);
        firstDamage = lines.Count > 0 ? lines[0].Damage : 0;
    }

    public RealTimeDamageItem? GetItem(HeroInfo hero)
    {
        foreach (var item in realItems)
            if (item.HeroID == hero.Data.ID)
                return item;
        return null;
    }

    /// <summary>Returns a damage as a share of the highest, or 0 when it is not below that.</summary>
    public float GetExtraPercent(float damage) => damage < firstDamage ? damage / firstDamage : 0;
}
