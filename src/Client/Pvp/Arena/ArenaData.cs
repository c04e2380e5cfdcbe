/*
 * Reads one arena map from a database row: its scene, music, level and camera offsets. ArenaInfo
 * takes one such row at random for a fight.
 */
namespace GameClient;

/// <summary>One of the places where arena fights are held.</summary>
public class ArenaData : MapData
{
    public readonly Vector3 CamRotOffset;
    public readonly Vector3 CamPosOffset;

    public ArenaData(SqliteDataReader reader)
    {
        MapID = reader.GetValue<int>("ID");
        SceneName = reader.GetValue<string>("SceneName");
        BgMusic = reader.GetValue<string>("BgMusic");
        LevelData = PvpMapInfo.NewLevel(reader.GetValue<int>("RoadLine"));
        CamRotOffset = ParseVector(reader.GetValue<string>("CameraRot"));
        CamPosOffset = ParseVector(reader.GetValue<string>("CameraPos"));
    }

    /// <summary>
    /// Turns a cell such as 1|2.5|0 into the vector (1, 2.5, 0). Fewer than three parts, or one
    /// that is no number, throws while the row is read.
    /// </summary>
    static Vector3 ParseVector(string cell)
    {
        var parts = Array.ConvertAll(cell.Split('|'), part => float.Parse(part));
        return new(parts[0], parts[1], parts[2]);
    }
}
