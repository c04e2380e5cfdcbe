/*
 * Draws one hero's rank, damage, share of the team's damage and bar. The owning list calls SetData
 * when the fight begins and SetRanking after each new sorting. Between those calls OnFrame reads
 * the hero's statistics entry directly, so the numbers move without a new ranking.
 */
using Game;

namespace GameUI;

/// <summary>A hero's row in a <see cref="DamageList"/>.</summary>
public sealed class RealTimeDamageItem : Component
{
    const float BarSpeed = .15f;

    /// <summary>The long form begins to abbreviate later than the short one.</summary>
    const long ShortFormLimit = int.MaxValue;

    public Slider slider;
    public Text txtName;
    public Text txtDamage;

    internal DamageList list;

    /// <summary>The fight's own list, which holds <see cref="info"/>.</summary>
    List<HeroDamageStatis> statistics = [];
    HeroDamageStatis? info;
    HeroInfo? heroInfo;
    int ranking;
    float shownPercent;
    float shownDamage;

    public int HeroID => heroInfo?.Data.ID ?? 0;

    public string GetHeroName() => heroInfo?.Data.Data.Name ?? "";

    public HeroDamageStatis? GetDamageInfo() => statistics.Find(line => line.Hero.Data.ID == HeroID);

    public void ResetData()
    {
        info = null;
        heroInfo = null;
        Object.Active = false;
    }

    /// <param name="hero">Null hides the row.</param>
    public void SetData(HeroInfo? hero, int rank)
    {
        ResetData();
        if (hero == null)
            return;
        Object.Active = true;
        heroInfo = hero;
        // Needs heroInfo to be set already, since the search goes by HeroID. If the hero has no
        // entry yet, info stays null and the row keeps its zero text until SetRanking supplies
        // one.
        statistics = list.Statistics;
        info = GetDamageInfo();
        ShowRanking(rank);
        txtDamage.Value = "0(0.00%)";
        slider.Value = shownDamage = 0;
    }

    /// <param name="damages">The fight counts anew when the boss has arrived, which may be after the first hit.</param>
    /// <param name="rank">Counts from 0.</param>
    public void SetRanking(List<HeroDamageStatis> damages, int rank)
    {
        // List and entry change together, because the percentage divides the entry's damage by the
        // sum of this list.
        statistics = damages;
        info = damages[rank];
        if (rank != ranking)
            ShowRanking(rank);
    }

    void ShowRanking(int rank)
    {
        Place.Index = ranking = rank;
        txtName.Value = $"{rank + 1}、{GetHeroName()}";
    }

    public float GetPercent()
    {
        var sum = 0f;
        foreach (var line in statistics)
            sum += line.Damage;
        // 300 of a total of 1000 gives 30. OnFrame calls this only for an entry with damage above
        // 0, which keeps the sum from being 0.
        return Math.Clamp(info!.Damage / sum * 100, 0, 100);
    }

    protected override void OnFrame()
    {
        if (info is not { Damage: > 0 })
            return;
        var percent = GetPercent();
        // The percentage is compared too, since another hero's hit changes it while this hero's
        // damage stands still.
        if (percent != shownPercent || info.Damage != shownDamage)
        {
            shownPercent = percent;
            shownDamage = info.Damage;
            txtDamage.Value = $"{Abbreviated((long)info.Damage)}({percent:#0.0}%)";
        }

        // The leader's bar is full, and the others approach their share of the leader's damage:
        // 200 against 800 tends to 0.25. A share of 0 means that this hero has caught up with the
        // highest damage of the last sorting, and the bar then keeps its value.
        if (ranking == 0)
            slider.Value = 1;
        else if (list.GetExtraPercent(info.Damage) is > 0 and var share)
            slider.Value = Maths.Blend(slider.Value, share, BarSpeed);
    }

    /// <summary>
    /// The limit makes the cast to int lossless; larger values take the long overload.
    /// </summary>
    static string Abbreviated(long damage) =>
        damage <= ShortFormLimit ? CommonUtil.GetAbbreviatedNumber((int)damage) : CommonUtil.GetAbbreviatedNumber(damage);
}
