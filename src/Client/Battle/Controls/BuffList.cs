namespace GameUI;

/// <summary>The strip of a battle screen that lists the campaign team's buffs. Its arrow unfolds it.</summary>
public class BuffList : Component
{
    public SceneObject goBg;
    public Place transformArrow;
    public Place transformList;
    public TweenPosition tweenPosition;
    public TweenGroupAlpha tweenCanvasGroupAlpha;
    public TweenTurn tweenRotation;

    bool isOpen;
    bool hasBuff;

    Tween[] Tweens => [tweenPosition, tweenCanvasGroupAlpha, tweenRotation];

    protected override void OnCreated()
    {
        Client.EventMgr.Listen(this, OnVipLevelUp, EventEnum.Player_VIPLevelUp);
        foreach (var tween in Tweens)
        {
            tween.Factor = 1;
            tween.Sample(1, false);
        }
        HideFolded();
        tweenCanvasGroupAlpha.Finished.Add(HideFolded);
    }

    /// <summary>The remote control would still lead to what is only transparent.</summary>
    void HideFolded() => transformList.Object.Active = isOpen;

    void OnVipLevelUp(EventEnum type, object[] args) => RefreshBuffList();

    public void RefreshBuffList()
    {
        hasBuff = BuffIcons.Fill(transformList, Client.Campaign.Team, levels: true);
        transformArrow.Object.Active = goBg.Active = hasBuff;
    }

    public void BtnClick()
    {
        foreach (var tween in Tweens)
            tween.Play(isOpen);
        isOpen = !isOpen;
        transformList.Object.Active = true;
    }
}
