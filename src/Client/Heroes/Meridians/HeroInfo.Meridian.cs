namespace GameClient;

public partial class HeroInfo
{
    /// <summary>Null when the hero's row names no meridian.</summary>
    public MeridianInfo? Meridian;

    void ApplyMeridian()
    {
        if (Meridian?.Attr is not { } bonus)
            return;
        BaseAttr = (BaseAttr + bonus.BaseAttr) * (1 + bonus.PercentAttr / 100);
        BaseBuff = (BaseBuff + bonus.BaseBuff) * (1 + bonus.PercentBuff / 100);
    }
}
