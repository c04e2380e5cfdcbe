using GameUI;

namespace GameClient;

/// <summary>Plays the talk of the current ring task.</summary>
public sealed class RingTaskTalkManager : TalkPlayer
{
    /// <summary>Whether a talk is running.</summary>
    public bool IsTalked => IsTalking;

    /// <summary>
    /// Gives null when there is no current task, when it has no talk, or when the index is past the
    /// last line.
    /// </summary>
    protected override HelpParams? GetLine(int index) => Client.RingTask.CurTaskInfo?.CurTaskTalkData?.ElementAtOrDefault(index) is { } line
        ? new() { Content = line.Msg, HeroID = line.TalkerID ?? NoTalker, position = new(0, -140, 0), isLeft = line.IsLeft }
        : null;

    protected override void Show(HelpParams line, bool isFirst) => StoryDialog.Show(line);

    protected override void TellEnd()
    {
        // Listeners to the talk's end are notified before those that refresh the task's
        // information.
        Client.EventMgr.SendEvent(EventEnum.RingTask_Talk);
        Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
    }
}
