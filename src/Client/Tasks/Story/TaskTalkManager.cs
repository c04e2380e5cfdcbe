/*
 * Supplies the current story task's lines to TalkPlayer, which asks for them by index and shows
 * them in MainStoryDialog. When the talk ends, heard out or skipped, the Task_Talk event is sent.
 */
using GameUI;

namespace GameClient;

/// <summary>Plays the talk of the current story task.</summary>
public sealed class TaskTalkManager : TalkPlayer
{
    List<MainTaskTalkData>? lines;

    public int? npcId { get; private set; } = 0;
    public bool IsTaked => IsTalking && npcId.HasValue;

    protected override HelpParams? GetLine(int index)
    {
        if (index == 0) // The task may be done while the talk goes on.
            lines = Client.MainTask.CurTaskInfo is { IsTold: false } task ? task.PresentTalk : null;
        return LineOf(lines, index);
    }

    /// <summary>
    /// An index behind the last line gives null, as does a null talk, and TalkPlayer takes that as
    /// the end. With three lines, index 3 ends the talk.
    /// </summary>
    internal static HelpParams? LineOf(List<MainTaskTalkData>? talk, int index) => talk?.ElementAtOrDefault(index) is { } line
        ? new() { AudioName = line.AudioName, Content = line.Content, HeroID = Client.Hero.CastLead(line.TalkerID ?? NoTalker), isLeft = line.IsLeft }
        : null;

    protected override void Show(HelpParams line, bool isFirst) => MainStoryDialog.Show(line, isFirstTalk: isFirst);
    protected override void OnHeardOut() => npcId = null;
    protected override void TellEnd() => Client.EventMgr.SendEvent(EventEnum.Task_Talk);
}
