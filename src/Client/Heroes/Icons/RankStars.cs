namespace GameUI;

/// <summary>Fills a row with the stars of a rank. Stars are made on first need and reused afterwards.</summary>
public sealed class RankStars
{
    readonly Dictionary<string, List<SceneObject>> starItemList = [];

    /// <param name="row">A layout row; its scale gives the stars their size.</param>
    public void Show(SceneObject? row, int rank)
    {
        if (!row)
            return;
        var template = Client.Hero.GetRankStarItemName(rank);
        var count = Client.Hero.GetRankStarCount(rank);
        if (!starItemList.TryGetValue(template, out var wanted))
            starItemList[template] = wanted = [];
        while (wanted.Count < count)
            wanted.Add(UI.LoadMenuAsInstance(row.Place, template));
        foreach (var stars in starItemList.Values)
            for (var i = 0; i < stars.Count; i++)
                stars[i].Active = stars == wanted && i < count;
    }
}
