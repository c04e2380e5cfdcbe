namespace GameUI;

/// <summary>A defender who stands on the stage, with the life that is left.</summary>
public sealed class ConquestHero : Component
{
    public HeroFigure HeroMode;
    public Slider barHP;
    public Text labName;
    public Text labLevel;

    public HeroInfo? info { get; private set; }

    /// <param name="info">Null hides the slot.</param>
    public void SetData(HeroInfo? info)
    {
        this.info = info;
        Object.Active = info != null;
        if (info == null)
            return;
        var kind = info.Data.Data;
        HeroMode.Hero = kind.Prefab;
        labLevel.Value = $"Lv.{info.Level}";
        labName.Value = info.Rating >= 1 ? $"{kind.Name}+{(int)info.Rating}" : kind.Name;
        HeroIconGradeEffect.SetNameColor(kind.InitRank, labName, Color.Black);
    }

    public void SetHP(float hp) => barHP.Value = hp;
}
