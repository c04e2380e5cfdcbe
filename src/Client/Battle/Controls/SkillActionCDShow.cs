namespace GameUI;

/// <summary>A cool-down that covers several buttons at once while one action lasts.</summary>
public class SkillActionCDShow : Singleton<SkillActionCDShow>
{
    public Image[] actionCDTags = [];

    bool isCDing;
    float mCDTime;
    float totalCDTime;

    protected override void OnEnabled() => End();

    protected override void OnFrame()
    {
        if (!isCDing || mCDTime <= 0)
            return;
        mCDTime -= Time.Delta;
        if (mCDTime > 0)
            Fill(mCDTime / totalCDTime);
        else
            End();
    }

    public void ShowCD(float cdTime)
    {
        if (isCDing)
            return;
        ShowCD();
        OffCD(cdTime);
    }

    /// <summary>Covers the buttons until one of the two <c>OffCD</c> is called.</summary>
    public void ShowCD()
    {
        isCDing = true;
        Fill(1);
    }

    /// <summary>Lets the running cover count down from this many seconds.</summary>
    public void OffCD(float cdTime)
    {
        if (isCDing)
            mCDTime = totalCDTime = cdTime;
    }

    public void OffCD() => End();

    void End()
    {
        isCDing = false;
        mCDTime = 0;
        Fill(0);
    }

    void Fill(float amount)
    {
        foreach (var tag in actionCDTags)
            tag.FillAmount = amount;
    }
}
