/*
 * Tells how far a dispatch task is; list order ignores these values.
 */
namespace GameClient;

public enum ImmortalTaskState
{
    None,
    Completed,
    Rewarded,
    Doing,
}
