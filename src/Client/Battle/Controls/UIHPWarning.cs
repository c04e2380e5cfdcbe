using Game;

namespace GameUI;

/// <summary>Lets the screen's edges pulse while the first living hero is low on life, the faster the lower.</summary>
public class UIHPWarning : Component
{
    public TweenAlpha tweAlpha;
    public HUDProgressBase[] huds = [];
    public float showWarningHP = .25f;

    /// <summary>The seconds of a pulse at the threshold.</summary>
    public float minSpeed = 1;

    /// <summary>The seconds of a pulse with no life left.</summary>
    public float maxSpeed = .2f;

    protected override void OnFrame()
    {
        foreach (var hud in huds)
            if (hud.ForeSlider.Value > 0)
            {
                CheckHUD(hud);
                return;
            }
        tweAlpha.Object.Active = false;
    }

    void CheckHUD(HUDProgressBase hud)
    {
        var life = hud.ForeSlider.Value;
        tweAlpha.Object.Active = life < showWarningHP;
        tweAlpha.Duration = Maths.Blend(maxSpeed, minSpeed, life / showWarningHP);
    }
}
