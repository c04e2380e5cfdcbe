using GameUI;

namespace GameClient;

public class ModNetwork : ClientModule
{
    int waitingCount;

    /// <summary>The chosen server.</summary>
    public ServerInfo? NowServer { get; internal set; }

    /// <summary>Whether waiting is shown. What ends meanwhile is still counted.</summary>
    public bool IsShowWaiting { private get; set; } = true;

    /// <summary>The busy sign stays until each call has its <see cref="CloseWaiting"/>.</summary>
    public void ShowWaiting()
    {
        if (!IsShowWaiting)
            return;
        if (waitingCount <= 0)
            WaitingTip.Show("连接中...");
        waitingCount++;
    }

    public void CloseWaiting()
    {
        if (--waitingCount <= 0)
            WaitingTip.Close();
    }
}
