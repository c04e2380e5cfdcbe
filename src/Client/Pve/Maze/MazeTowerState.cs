/*
 * Lists a floor's states; the start dialog offers a fight for Unlocked.
 */
namespace GameClient;

public enum MazeTowerState { Locked, Unlocked, Pass, CanSweep }
