/*
 * Binds to one buff and redraws its count whenever the buff announces a new amount. Disabling the
 * icon ends the subscription, so SetData must run again before a re-enabled icon follows its buff.
 */
namespace GameUI;

/// <summary>A boss buff on the battle screen. Its count includes the one in use.</summary>
public sealed class WorldBossBuffIcon : Component
{
    public Image sprIcon;
    public Image sprLight;
    public Text labAmount;

    BossBuff? buff;

    public void SetData(BossBuff buff)
    {
        StopListening();
        this.buff = buff;
        sprIcon.Sprite = AtlasManager.GetSprite(buff.Icon.Content);
        buff.OnAmountChange += OnAmountChange;
        OnAmountChange();
    }

    protected override void OnDisabled() => StopListening();

    void StopListening()
    {
        if (buff != null)
            buff.OnAmountChange -= OnAmountChange;
    }

    public void OnAmountChange()
    {
        // With 0 in the bag and one in use this gives 1, so the icon is not greyed.
        var amount = buff!.NowAmount + (buff.IsActive ? 1 : 0);
        labAmount.Value = $"{amount}";
        PlaxoGrey.SetGreyMaterail(sprIcon, amount < 1);
        PlaxoGrey.SetGreyMaterail(sprLight, amount < 1);
    }
}
