using GameClient;

namespace GameUI;

/// <summary>Switches one kind of reminders.</summary>
public class PushSwitchButton : Component, IPointerClick
{
    public NotificationType type;
    public Text labSwitch;

    protected override void OnEnabled() => ShowStatus();

    public void OnPointerClick(PointerEvent e)
    {
        Client.Notification.ChangeStatus(type);
        ShowStatus();
    }

    void ShowStatus() => labSwitch.Value = Client.Notification.GetStatus(type) ? "开" : "关";
}
