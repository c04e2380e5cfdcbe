/*
 * Builds new artifacts from the Artifact table and rolls their talents by the rates in
 * ArtifactSkill. Make returns the object to be stored, and Told derives from it the copy to be
 * sent.
 */
namespace Server.Game;

/// <summary>Makes artifacts in the form in which they travel.</summary>
static class Artifacts
{
    public const int Slots = 3;

    public static JsonObject Make(Tables tables, int id, Random chance, long now)
    {
        // The id must be in the table.
        var row = tables["Artifact"].Find(id)!;
        var made = new JsonObject
        {
            ["ID"] = id,
            ["Level"] = 0,
            ["Exp"] = 0,
            ["MainSkill"] = row.Int("MainSkill"),
            ["Skill"] = new JsonArray([.. Enumerable.Range(0, Slots).Select(_ => (JsonNode)RollTalent(tables, chance))]),
        };
        // Other artifacts get no EndTime key at all.
        if (row.Int("TimeType") != 0)
            made["EndTime"] = now + row.Long("Time");
        return made;
    }

    public static int RollTalent(Tables tables, Random chance)
    {
        var talents = tables["ArtifactSkill"];
        // The rates keep the table's order, so the picked index is also the talent's position.
        // Rolls are independent, so an artifact can hold a talent twice.
        return talents.ElementAt(chance.PickIndex([.. talents.Select(talent => talent.Int("Rate"))])).ID;
    }

    /// <summary>A copy with its index, as profiles and rewards carry it.</summary>
    public static JsonObject Told(JsonObject artifact, int index)
    {
        var told = artifact.DeepClone().AsObject();
        told.Remove("Discarded");
        told["Index"] = index;
        return told;
    }
}
