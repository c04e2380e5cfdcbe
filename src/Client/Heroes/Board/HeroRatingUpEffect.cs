namespace GameUI;

/// <summary>The burst of light on the hero board after a rating-up. The board refreshes when it ends.</summary>
public class HeroRatingUpEffect : Singleton<HeroRatingUpEffect>
{
    /// <summary>Its end calls <see cref="OnEffectOver"/>.</summary>
    public Tween fade;

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.Active = false;
    }

    protected override void OnEnabled()
    {
        fade.Reset();
        fade.Play();
    }

    /// <summary>An effect that was cut short must not play again when the board comes back.</summary>
    protected override void OnDisabled() => Object.Active = false;

    public void OnEffectOver()
    {
        CharacterBoard.instance?.DataUpdate();
        Object.Active = false;
    }
}
