namespace GameClient;

/// <summary>The developers' console: F1 or three fingers, where logging is on.</summary>
public class GMMenu : Component
{
    const float Height = 100, ButtonHeight = 20;
    const int TextSize = 12;

    int lastTouchCount;

    public readonly GUIWindow Window = new("GM控制台", 0, 0, false);

    protected override void OnFrame()
    {
        if (!Client.Config.IsLogEnable)
            return;
        if (Input.Pressed(Key.F1))
            Toggle();
        else if (Input.Pressed(Key.Escape))
            ClientGUI.Ins.CloseWindow(this);

        if (Input.Touches == lastTouchCount)
            return;
        lastTouchCount = Input.Touches;
        if (lastTouchCount > 2)
            Toggle();
    }

    protected override void OnDisabled()
    {
        if (ClientGUI.Ins)
            ClientGUI.Ins.CloseWindow(this);
    }

    void Toggle()
    {
        if (ClientGUI.Ins.IsWindowOpen(this))
            ClientGUI.Ins.CloseWindow(this);
        else
            ClientGUI.Ins.ShowWindow(this, false);
    }

    public void OnWinOpen()
    {
        var host = ClientGUI.Ins;
        Window.WinRect = new(host.OriginPos.X, host.VisibleSize.Y - Height, host.VisibleSize.X, Height);
    }

    public void OnWinClose() => ClientGUI.Ins.ShowGUI = false;

    public void WinFunc()
    {
        if (Client.IsInited)
            Overlay.Label("未打开GM功能\n请定义CLIENT_GM！", TextSize);
        Overlay.Space();
        if (Overlay.Button("关闭", ButtonHeight))
            ClientGUI.Ins.CloseWindow(this);
    }
}
