using Server.Game;

namespace Server.Modules;

sealed class MainTaskModule : Module
{
    public void SetTaskStat(string task, string name, long value) => Me.State.Object("MainTask").Object("Stat").Object(task)[name] = value;

    /// <summary>[changes, the next task of the story]; a side task leaves the story where it is.</summary>
    public object?[] GetTaskReward(string task)
    {
        var row = Tables["MainTask"].Find(task);
        var story = Me.State.Object("MainTask");
        if (row is null)
            Fail(Code.BadRequest);
        Give(row.Pairs());
        if (task != story["TaskId"].Text())
        {
            TakeOnce(story.Object("Reward"), task);
            return [Changes()];
        }
        var next = Tables["MainTask"].SkipWhile(other => other != row).Skip(1).FirstOrDefault(other => other.Text("ParentID") == "") ?? row;
        story["TaskId"] = next.Key;
        story["Stat"] = new JsonObject();
        return [Changes(), next.Key];
    }
}
