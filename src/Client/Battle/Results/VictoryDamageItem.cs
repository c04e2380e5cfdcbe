using Game;

namespace GameUI;

/// <summary>A hero's row on the victory screen. The bar shows the damage relative to the best hero, whose bar is golden.</summary>
public sealed class VictoryDamageItem : Component
{
    const float Seconds = .6f;

    public CommonHeroIconBase icon;
    public Slider sldBest, sldOther;
    public CountUp labDamage;
    public Text txtDamage;

    Slider? bar;
    float share, passed;

    /// <summary>A null line hides the row.</summary>
    public void SetData(HeroDamageStatis? line, float best)
    {
        Object.Active = line != null;
        if (line == null)
            return;
        icon.SetData(line.Hero);
        var isBest = line.Damage >= best && best > 0;
        sldBest.Object.Active = isBest;
        sldOther.Object.Active = !isBest;
        bar = isBest ? sldBest : sldOther;
        if (isBest)
            txtDamage.Color = new Color32(178, 44, 38);
        labDamage.Value = (long)MathF.Round(line.Damage);
        share = best > 0 ? line.Damage / best : 0;
        passed = 0;
    }

    protected override void OnFrame()
    {
        if (!bar || passed >= 1)
            return;
        passed = Math.Min(1, passed + Time.RealDelta / Seconds);
        bar.Value = share * passed * (2 - passed);
    }
}
