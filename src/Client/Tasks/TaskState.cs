/*
 * Names a task's stages; Locked is the default value, so a new TaskInfo starts there.
 */
namespace GameClient;

public enum TaskState
{
    Locked,
    Doing,
    Completed,
    Rewarded,
    Fail,
}
