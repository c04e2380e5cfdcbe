using GameUI;

namespace GameClient;

/// <summary>Plays the talk of the current ring task, line by line.</summary>
public sealed class RingTaskTalkManager
{
    const int NoTalker = -1;

    HelpParams? talkParam;
    int mTalkIndex;

    /// <summary>Whether a talk is running.</summary>
    public bool IsTalked { get; private set; }

    /// <summary>Prepares the next line. After the last one the index is 0 again.</summary>
    public void SetTaskTalkInfo()
    {
        IsTalked = true;
        if (Client.RingTask.CurTaskInfo?.CurTaskTalkData?.ElementAtOrDefault(mTalkIndex) is not { } line)
        {
            mTalkIndex = 0;
            return;
        }
        talkParam = new()
        {
            Content = line.Msg,
            FingerSize = App.Width,
            HeroID = line.TalkerID ?? NoTalker,
            position = new(0, -140, 0),
            isLeft = line.IsLeft,
            Next = OnNextTalk,
            SkipDialog = EndTalk,
        };
        mTalkIndex++;
    }

    /// <summary>Shows the next line, or ends the talk.</summary>
    public void OnNextTalk()
    {
        SetTaskTalkInfo();
        if (mTalkIndex != 0)
            StoryDialog.Show(talkParam!);
        else
            EndTalk();
    }

    public void ResetInfo()
    {
        IsTalked = false;
        talkParam = null;
        mTalkIndex = 0;
    }

    void EndTalk()
    {
        ResetInfo();
        UI.Help.CloseUI();
        Client.EventMgr.SendEvent(EventEnum.RingTask_Talk);
        Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
    }
}
