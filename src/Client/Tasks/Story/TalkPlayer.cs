namespace GameUI;

/// <summary>Plays the talk of a task, line by line.</summary>
public abstract class TalkPlayer
{
    protected const int NoTalker = -1;

    HelpParams? talkParam;
    int mTalkIndex;

    protected bool IsTalking { get; private set; }

    /// <summary>Returns null behind the last line.</summary>
    protected abstract HelpParams? GetLine(int index);

    protected abstract void Show(HelpParams line, bool isFirst);

    /// <summary>The talk is over, heard out or skipped.</summary>
    protected abstract void TellEnd();

    protected virtual void OnHeardOut() { }

    /// <summary>Prepares the next line. After the last one the index is 0 again.</summary>
    public void SetTaskTalkInfo()
    {
        IsTalking = true;
        if (GetLine(mTalkIndex) is not { } line)
        {
            mTalkIndex = 0;
            return;
        }
        line.FingerSize = App.Width;
        line.Next = OnNextTalk;
        line.SkipDialog = EndTalk;
        talkParam = line;
        mTalkIndex++;
    }

    /// <summary>Shows the next line, or ends the talk.</summary>
    public void OnNextTalk()
    {
        SetTaskTalkInfo();
        if (mTalkIndex != 0)
        {
            Show(talkParam!, isFirst: mTalkIndex == 1);
            return;
        }
        OnHeardOut();
        EndTalk();
    }

    public void ResetInfo()
    {
        IsTalking = false;
        talkParam = null;
        mTalkIndex = 0;
    }

    void EndTalk()
    {
        ResetInfo();
        UI.Help.CloseUI();
        TellEnd();
    }
}
