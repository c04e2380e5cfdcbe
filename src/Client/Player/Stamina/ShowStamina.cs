/*
 * Two signals feed this display: the global stamina event rewrites the figures, while
 * OnRestoreChange also makes the gain rise and replays the tweens. Both are hooked up in
 * OnEnabled, which then hides a leftover gain and shows the current figures.
 */
namespace GameUI;

/// <summary>Shows the player's stamina. A small number rises from it each time some comes back by itself.</summary>
public sealed class ShowStamina : Component
{
    public Text txtStaminaValue;
    public Text addText;
    public Tween[] pulse = [];

    /// <summary>
    /// Remembers the object that OnEnabled subscribed to. Should Client.Me.Stamina be another
    /// object by the time of OnDisabled, the handler is still removed from the right one.
    /// </summary>
    Stamina followed;

    static Stamina Stamina => Client.Me.Stamina;

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, OnChange, EventEnum.Player_StaminaChange);
        followed = Stamina;
        followed.OnRestoreChange += OnRestored;
        FinishAddStamina();
        RefreshStamina();
    }

    protected override void OnDisabled() => followed.OnRestoreChange -= OnRestored;

    void OnRestored(long old, long now) => UpdateAddStamina((int)(now - old));

    public void RefreshStamina() => txtStaminaValue.Value = $"{Stamina.NowValue} / {Stamina.MaxValue}";

    public void HookRestore()
    {
        if (Stamina.NowValue < Stamina.MaxValue && Stamina.RestoreValue > 0)
            UpdateAddStamina(Stamina.RestoreValue);
    }

    public void UpdateAddStamina(int value)
    {
        RefreshStamina();
        addText.Value = $"+{value}";
        addText.Object.Active = true;
        foreach (var tween in pulse)
            tween.Replay();
    }

    public void FinishAddStamina() => addText.Object.Active = false;
    public void ShowStaminaDialog() => BuyStaminaDialog.Show();

    void OnChange(EventEnum type, params object[] args) => RefreshStamina();
}
