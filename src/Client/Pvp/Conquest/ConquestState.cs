/*
 * A stage passes through these in order: unbeaten, won, chest claimed.
 */
namespace GameClient;

public enum ConquestState { UnPass, Passed, Rewarded }
