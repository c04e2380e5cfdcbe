/*
 * Lists a ring task's stages; RingTaskStat accepts progress only in Doing.
 */
namespace GameClient;

public enum RingTaskState
{
    NotStart,
    Doing,
    Completed,
}
