using Server.Game;

namespace Server.Modules;

sealed class MainTaskModule : GoalModule
{
    JsonObject Story => Me.State.Object("MainTask");

    /// <summary>The lead whom the player did not pick joins during the story.</summary>
    int OtherLead => Heroes.KindOf(Me.Profile["DefaultRoleID"].Int()) == HeroModule.FemaleLead ? HeroModule.MaleLead : HeroModule.FemaleLead;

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

    /// <summary>Returns the changes and the current step. The table's last row only marks the end, so the step before it names itself.</summary>
    public object?[] GetTaskReward(string task)
    {
        var steps = Tables["MainTask"].ToList();
        var index = steps.FindIndex(step => step.Key == task);
        if (index < 0 || index == steps.Count - 1)
            Fail(Code.BadRequest);
        var row = steps[index];
        var parent = row.Text("ParentID");
        var current = steps.FindIndex(step => step.Key == Story["TaskId"].Text());
        if (parent == "" && index < current)
            Fail(Code.AlreadyTaken);
        if (current < (parent == "" ? index : steps.FindIndex(step => step.Key == parent)))
            Fail(Code.NotYet);
        RequireGoal(row);

        var next = parent == "" ? steps.Skip(index + 1).FirstOrDefault(step => step.Text("ParentID") == "") : null;
        if (next is null)
            TakeOnce(Story.Object("Reward"), task);
        else
            Story["TaskId"] = next.Key;
        Story.Object("Stat").Remove(task);
        foreach (var (item, amount) in row.Pairs())
            Give(item == HeroModule.FemaleLead ? OtherLead : item, amount);
        return [Changes(), next == steps[^1] ? task : Story["TaskId"].Text()];
    }
}
