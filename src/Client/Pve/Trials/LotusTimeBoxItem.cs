using Game;

namespace GameUI;

/// <summary>A reward box of the running trial. It fills with the waves, and when it glows a tap opens it.</summary>
public sealed class LotusTimeBoxItem : BaseItem, IPointerClick
{
    /// <summary>The coloured box, which rises over its grey copy.</summary>
    public Image imgMain;

    /// <summary>The mist around the box; it thins as the box fills.</summary>
    public Image SmokeParticle;
    public SceneObject FinishEffect;
    public SceneObject goClosed;
    public SceneObject goOpened;
    public Text txtWave;
    public Action<TrialBoxInfo>? GetReward;

    TrialBoxInfo info = null!;
    bool needUpdate = true;

    public float Progroess { get; private set; }

    protected override void OnCreated()
    {
        Client.EventMgr.Listen(this, Init, EventEnum.Game_Trial_Start);
        Client.EventMgr.Listen(this, UpdateWave, EventEnum.Game_Trial_Finish_Wave);
        Client.EventMgr.Listen(this, TrialWin, EventEnum.Game_Trial_Win);
    }

    public void SetData(TrialBoxInfo info)
    {
        this.info = info;
        txtWave.Value = $"第{info.WaveCount}波";
        UpdateProgress(Progroess);
    }

    public void Init(EventEnum type, object[] args) => UpdateProgress(0);

    public void UpdateWave(EventEnum type, object[] args)
    {
        if (needUpdate)
            UpdateProgress((GameModeTrial.Ins!.CurrentWave - 1f) / info.WaveCount);
    }

    public void TrialWin(EventEnum type, object[] args) => UpdateProgress(1);

    public void UpdateProgress(float progress)
    {
        Progroess = Maths.Clamp01(progress);
        needUpdate = Progroess < 1;
        imgMain.FillAmount = Progroess;
        SmokeParticle.Color = SmokeParticle.Color.WithAlpha(1 - Progroess);
        FinishEffect.Active = !needUpdate && !info.Opened;
        goClosed.Active = !info.Opened;
        goOpened.Active = info.Opened;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info.Opened)
            TextTip.Show("宝箱已经领取过啦！");
        else if (needUpdate)
            TextTip.Show($"打完第{info.WaveCount}波就能打开");
        else
            GetReward?.Invoke(info);
    }
}
