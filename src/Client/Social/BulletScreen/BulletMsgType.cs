/*
 * Decides whether comments are replayed from a stage or shown live.
 */
namespace GameClient;

public enum BulletMsgType
{
    Campaign,
    WorldBoss,
}
