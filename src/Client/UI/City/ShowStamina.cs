namespace GameUI;

/// <summary>How much stamina the player has, and how much comes back by itself.</summary>
public sealed class ShowStamina : Component
{
    public Text txtStamina;

    protected override void OnEnabled()
    {
        Client.EventMgr.AddListener(EventEnum.Player_StaminaChange, Refresh);
        Refresh(EventEnum.None);
    }

    protected override void OnDisabled() => Client.EventMgr.RemoveListener(EventEnum.Player_StaminaChange, Refresh);

    void Refresh(EventEnum type, params object[] args) => txtStamina.Value = $"{Client.Me.Stamina.NowValue}/{Client.Me.Stamina.MaxValue}";
}
