namespace GameUI;

/// <summary>Plays the talks of later story steps, which are then silent when their turn comes.</summary>
sealed class EarlyTalk(List<MainTaskInfo> steps, Action onDone) : TalkPlayer
{
    readonly List<MainTaskTalkData> lines = [.. steps.SelectMany(step => step.PresentTalk!)];

    protected override HelpParams? GetLine(int index) => TaskTalkManager.LineOf(lines, index);

    protected override void Show(HelpParams line, bool isFirst)
    {
        if (isFirst)
            Greetings.GuardPresses(); // In a run of boss fights it comes by itself.
        MainStoryDialog.Show(line, isFirst);
    }

    protected override void TellEnd()
    {
        foreach (var step in steps)
            step.IsTold = true;
        onDone();
    }
}
