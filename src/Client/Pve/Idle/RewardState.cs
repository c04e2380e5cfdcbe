/*
 * Names the stages of an online box; Completed follows from the clock.
 */
namespace GameClient;

public enum RewardState { Doing, Completed, Rewarded }
