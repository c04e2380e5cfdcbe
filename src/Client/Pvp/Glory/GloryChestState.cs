/*
 * A chest's claim state, read from server replies, so it must match them.
 */
namespace GameClient;

public enum GloryChestState { Locked, UnLocked, Rewarded }
