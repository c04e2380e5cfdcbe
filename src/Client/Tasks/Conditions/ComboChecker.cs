namespace GameClient;

/// <summary>A condition made of other conditions, which are enabled while it is.</summary>
public abstract class ComboChecker : TaskChecker
{
    public readonly List<TaskChecker> CheckerList = [];

    public override int TaskGoal => 1;

    public void Add(TaskChecker checker)
    {
        CheckerList.Add(checker);
        checker.OnTaskComplete += () => Check();
    }

    protected override void OnEnable()
    {
        foreach (var checker in CheckerList)
        {
            checker.Enabled = true;
            if (!Enabled) // That child has completed the whole condition.
                return;
        }
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        foreach (var checker in CheckerList)
            checker.Enabled = false;
        base.OnDisable();
    }
}
