namespace GameClient;

public class NormalTaskInfo : TaskInfo
{
    public NormalTaskInfo(TaskData data) : base(data) => CreateChecker();

    public override void CreateChecker() => TaskChecker = NewChecker(NormalTaskStat.Create());
    protected override void Announce() => Client.EventMgr.SendEvent(EventEnum.Task_GetTaskReward, Data.ID);
}
