using System.Collections;

namespace GameUI;

/// <summary>Slides across the adventure board after a change of stage and compares what a minute brings now and brought before.</summary>
public sealed class SmallHookTip : Component
{
    const float Delay = 1, Stay = 3;

    public Text txtTitle;

    /// <summary>What the last stage brought, with an arrow to what this one brings.</summary>
    public Text txtGold, txtExp, txtStamina;
    public Text txtGoldNow, txtExpNow, txtStaminaNow;
    public TweenPosition tweenPosition;
    public TweenGroupAlpha tweenAlpha;
    public Group canvasGroup;

    /// <summary>Its panels are folded away meanwhile.</summary>
    public AdvLeftButton? advLeftButton;

    bool isShowAdv;
    bool isLeaving;
    Vector3 originFrom;
    Vector3 originTo;

    protected override void OnCreated()
    {
        originFrom = tweenPosition.From;
        originTo = tweenPosition.To;
    }

    public void Show(CampaignInfo lastInfo, CampaignInfo nowInfo)
    {
        Object.Active = false;
        Object.Active = true;
        isShowAdv = advLeftButton && advLeftButton.Value;
        if (isShowAdv)
            advLeftButton!.Value = false;

        var last = lastInfo.Data;
        var now = nowInfo.Data;
        txtTitle.Value = now.MapName;
        txtGold.Value = $"{last.GoldPerMinute:#,0}";
        txtExp.Value = $"{last.PlayerExpPerMinute:#,0}";
        txtStamina.Value = $"{last.StaminaPerMinute}";
        txtGoldNow.Value = PerMinute(now.GoldPerMinute);
        txtExpNow.Value = PerMinute(now.PlayerExpPerMinute);
        txtStaminaNow.Value = PerMinute(now.StaminaPerMinute);
        txtGold.Object.Active = now.GoldPerMinute != last.GoldPerMinute;
        txtExp.Object.Active = now.PlayerExpPerMinute != last.PlayerExpPerMinute;
        txtStamina.Object.Active = now.StaminaPerMinute != last.StaminaPerMinute;

        isLeaving = tweenAlpha.Active = tweenPosition.Active = false;
        canvasGroup.Alpha = 0;
        if (Object.ActiveInTree)
            StartRoutine(OnShow());
    }

    static string PerMinute(int amount) => $"{Colored.White(amount)}/分钟";

    IEnumerator OnShow()
    {
        while (LoadingBar.IsShowing)
            yield return Wait.Frame;
        yield return Wait.Seconds(Delay);
        tweenAlpha.Play();
        Slide(originFrom, originTo);
        yield return Wait.Seconds(Stay);
        Unfold();
        isLeaving = true;
        tweenAlpha.Play(false);
        Slide(originTo, originTo with { X = -originFrom.X });
    }

    void Slide(Vector3 from, Vector3 to)
    {
        tweenPosition.From = from;
        tweenPosition.To = to;
        tweenPosition.Reset();
        tweenPosition.Play();
    }

    void Unfold()
    {
        if (isShowAdv && advLeftButton)
            advLeftButton.Value = true;
        isShowAdv = false;
    }

    public void OnTweenEnd()
    {
        if (isLeaving)
            Object.Active = false;
    }

    /// <summary>A screen that covers the board ends the tip. Its movements would go on afterwards, but nothing would take it away.</summary>
    protected override void OnDisabled()
    {
        Unfold();
        isLeaving = tweenAlpha.Active = tweenPosition.Active = false;
        canvasGroup.Alpha = 0;
    }
}
