/*
 * Gives world bosses their own type, to which WorldBossInfo.Data casts.
 */
namespace GameClient;

public class WorldBossData(SqliteDataReader reader) : BossData(reader);
