/*
 * Adds the artifacts in a reply entry to the player's collection, and describes the one that
 * ItemParam names.
 */
namespace GameClient;

/// <summary>A reward that grants artifacts.</summary>
public class RewardArtifact(SqliteDataReader reader) : ItemData(reader)
{
    public ArtifactData? Artifact => Client.Artifact[ItemParam];

    public override void Sync(JArray arr, List<RewardItemInfo> items)
    {
        // ItemParam only decides whether to go on; what is added comes from the entry's third
        // element.
        if (Artifact == null)
        {
            Log.Error($"RewardArtifact::Sync() artifact {ItemParam} not exsit !");
            return;
        }
        foreach (var json in arr[2].AsArray().ToList(entry => entry.AsObject()))
            Client.Artifact.AddInfo(new(json, json["Index"].AsInt()));
    }

    /// <summary>
    /// An unknown artifact falls back to the item's own text. Attributes keep at most one decimal,
    /// so 12.34 shows as 12.3.
    /// </summary>
    public override string GetDescription() => Artifact switch
    {
        null => base.GetDescription(),
        { IsMat: true } => Artifact.Description,
        { BaseAttr: var attr } => FormattableString.Invariant($"生命值+{attr.Life:0.#}\n物理攻击+{attr.Attack:0.#}\n物理护甲+{attr.Armor:0.#}"),
    };
}
