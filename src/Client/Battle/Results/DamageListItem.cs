namespace GameUI;

/// <summary>A hero's line in the statistics; its bar grows to the hero's share.</summary>
public sealed class DamageListItem : Component
{
    public CommonHeroIconBase icon;
    public Text labDamage;

    /// <summary>The red bar is for the enemy's side and the green one for the player's.</summary>
    public Slider sldBarRed, sldBarGreen;

    /// <summary>The seconds that a full bar takes to grow.</summary>
    public float barSpeed = 1;

    Slider? bar;
    float barValue;
    bool enable;

    public void SetData(UIDamageInfo info)
    {
        var damage = info.Damage.Damage;
        icon.SetData(info.Damage.Hero);
        barValue = info.TotleDamage > 0 ? damage / info.TotleDamage : 0;
        labDamage.Value = $"{MathF.Round(damage):#,0} ({barValue:0.00%})";
        bar = info.isMine ? sldBarGreen : sldBarRed;
        sldBarGreen.Object.Active = info.isMine;
        sldBarRed.Object.Active = !info.isMine;
        bar.Value = enable ? barValue : 0;
    }

    protected override void OnFrame()
    {
        if (enable || !bar)
            return;
        var value = bar.Value + Time.RealDelta / barSpeed;
        enable = value >= barValue;
        bar.Value = Math.Min(value, barValue);
    }

    protected override void OnDisabled()
    {
        Reset();
        enable = false;
    }

    public void Reset()
    {
        barValue = 0;
        if (bar)
            bar.Value = 0;
    }
}
