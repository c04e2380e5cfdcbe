namespace GameClient;

public partial class HeroRank
{
    /// <summary>The powder spent on the present levels of the hero's talents.</summary>
    public int CurrentUsedSoulStone => Hero.Talents.Sum(talent => talent.LevelData.Total);

    public void CheckTalentLevel()
    {
        foreach (var talent in Hero.Talents)
            talent.CheckLevel();
    }
}
