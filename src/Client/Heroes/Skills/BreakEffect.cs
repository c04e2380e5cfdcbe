using System.Collections;

namespace GameUI;

/// <summary>The light in which a special skill rises by a grade. The player can't tap anything while it plays.</summary>
public sealed class BreakEffect : Component
{
    const float Duration = 2;

    public TweenGroupAlpha fade;

    bool isShielding;

    /// <summary>Asks the server for the next grade, plays when it has agreed, and then calls <paramref name="refresh"/>.</summary>
    public void Break(HeroInfo hero, Action refresh) => hero.UpgradeSpecialSkill(success =>
    {
        if (success && this && Place.Parent!.Object.ActiveInTree)
            Play(refresh);
    });

    void Play(Action refresh)
    {
        Object.Active = false;
        Object.Active = isShielding = true;
        HelpShield.Show();
        AudioController.Instance.PlayUISfx(AudioName.Audio_Ranking_Up);
        fade.Reset();
        fade.Play();
        StartRoutine(Finish());

        IEnumerator Finish()
        {
            yield return Wait.Seconds(Duration);
            LiftShield();
            refresh();
        }
    }

    protected override void OnDisabled() => LiftShield();

    void LiftShield()
    {
        if (isShielding && UI.Ins)
            HelpShield.Close();
        isShielding = false;
    }
}
