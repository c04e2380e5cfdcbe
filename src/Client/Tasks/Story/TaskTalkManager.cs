using GameUI;

namespace GameClient;

/// <summary>Plays the talk of the current story task, line by line.</summary>
public sealed class TaskTalkManager
{
    const int NoTalker = -1;

    HelpParams? talkParam;
    int mTalkIndex;
    bool isTalked;

    public int? npcId { get; private set; } = 0;
    public bool IsTaked => isTalked && npcId.HasValue;

    /// <summary>Prepares the next line. After the last one the index is 0 again.</summary>
    public void SetTaskTalkInfo()
    {
        isTalked = true;
        if (Client.MainTask.CurTaskInfo?.CurTaskTalkData?.ElementAtOrDefault(mTalkIndex) is not { } line)
        {
            mTalkIndex = 0;
            return;
        }
        talkParam = new()
        {
            AudioName = line.AudioName,
            Content = line.Content,
            FingerSize = App.Width,
            HeroID = Client.Hero.CastLead(line.TalkerID ?? NoTalker),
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
        {
            MainStoryDialog.Show(talkParam!, isFirstTalk: mTalkIndex == 1);
            return;
        }
        npcId = null;
        EndTalk();
    }

    public void ResetInfo()
    {
        isTalked = false;
        talkParam = null;
        mTalkIndex = 0;
    }

    void EndTalk()
    {
        ResetInfo();
        UI.Help.CloseUI();
        Client.EventMgr.SendEvent(EventEnum.Task_Talk);
    }
}
