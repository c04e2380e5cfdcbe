/*
 * Shows one reminder kind's switch as text and sprite, and flips it on a click.
 * Client.Notification owns the state, so the button reads it again after each change and keeps no
 * copy.
 */
namespace GameUI;

/// <summary>Switches one kind of reminders.</summary>
public class PushSwitchButton : Component, IPointerClick
{
    public NotificationType type;
    public Text labSwitch;
    public Image imgSwitch;

    protected override void OnEnabled() => ShowStatus();

    public void OnPointerClick(PointerEvent e)
    {
        Client.Notification.ChangeStatus(type);
        ShowStatus();
    }

    void ShowStatus()
    {
        var isOn = Client.Notification.GetStatus(type);
        labSwitch.Value = isOn ? "开" : "关";
        imgSwitch.Sprite = Sprite.Find(isOn ? "switch-on" : "switch-off");
    }
}
