/*
 * Tracks the player's way through the table MainTask and pays for its tasks. TaskId names the
 * current main step, Reward marks claims that don't move it, and Stat holds progress by task. The
 * order of the table's rows is the order of the story, so positions are compared.
 */
using Server.Game;

namespace Server.Modules;

sealed class MainTaskModule : Module
{
    JsonObject Story => Me.State.Object("MainTask");

    /// <summary>Of the three branch tasks, one is left to claim.</summary>
    protected internal override void OnGrown()
    {
        Story.Object("Reward")["2-101"] = true;
        Story.Object("Reward")["6-101"] = true;
    }

    public void SetTaskStat(string task, string name, long value)
    {
        if (Tables["MainTask"].Find(task) is null)
            Fail(Code.BadRequest);
        Story.Object("Stat").Object(task)[name] = value;
    }

    /// <summary>Returns the changes and, for a main task, the next step. The last step names itself.</summary>
    public object?[] GetTaskReward(string task)
    {
        var steps = Tables["MainTask"].ToList();
        var index = steps.FindIndex(step => step.Key == task);
        if (index < 0)
            Fail(Code.BadRequest);
        var row = steps[index];
        var parent = row.Text("ParentID");
        var current = steps.FindIndex(step => step.Key == Story["TaskId"].Text());
        if (parent == "" && index < current)
            Fail(Code.AlreadyTaken);
        // With the story at row 4, the main task of row 5 is too early, while a branch task opens
        // once the story reaches its parent's row.
        if (current < (parent == "" ? index : steps.FindIndex(step => step.Key == parent)))
            Fail(Code.NotYet);
        if (row.Text("TaskType") == "TaskCampaign" && Me.State.Object("Campaign")["ClearLevel"].Int() < int.Parse(row.Text("TaskParam")))
            Fail(Code.NotYet);

        var next = parent == "" ? steps.Skip(index + 1).FirstOrDefault(step => step.Text("ParentID") == "") : null;
        // Branch tasks and the last main step leave TaskId as it is, so a mark has to record their
        // claim.
        if (next is null)
            TakeOnce(Story.Object("Reward"), task);
        else
            Story["TaskId"] = next.Key;
        Story.Object("Stat").Remove(task);
        Give(row.Pairs());
        return [Changes(), Story["TaskId"].Text()];
    }
}
