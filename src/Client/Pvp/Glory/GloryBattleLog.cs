/*
 * A battle log entry with the score change that GloryLogItem shows.
 */
namespace GameClient;

public class GloryBattleLog(JObject json) : BattleLog(json)
{
    public readonly int ScoreChange = json["ScoreChange"].AsInt();
}
