namespace GameUI;

/// <summary>A hero's spot in the field guide: grey until the player owns the hero, shimmering while it can be summoned.</summary>
public class HeroFieldItem : Component
{
    /// <summary>A row of the table HeroField.</summary>
    public int ID;
    public Image imgHeroField;
    public Image imgFrame;

    /// <summary>The flash when the spot is selected.</summary>
    public Image imgShowEffect;
    public SceneObject goSelected;

    /// <summary>The name plate, with a label below it.</summary>
    public RectPlace rtName;
    public Image imgRedPoint;
    public SceneObject? gmCanCallEff;
    public Material effMat;
    public Action<HeroFieldItem>? OnClick;

    NotifyMark? mark;

    /// <summary>Null when the table has no such row.</summary>
    public HeroFieldData? FieldData { get; private set; }

    protected override void OnCreated()
    {
        setData();
        Client.EventMgr.Listen(this, OnEvent, EventEnum.Hero_GetNewHero);
    }

    protected override void OnDestroyed()
    {
        if (mark != null)
            mark.OnChange -= FieldNotifyChange;
    }

    public void setData()
    {
        FieldData = Client.Hero.GetHeroField(ID);
        if (FieldData == null)
        {
            Log.Error($"英雄{ID}信息为空");
            Object.Active = false;
            return;
        }
        var kind = Client.Hero.GetBaseData(ID)!;
        Object.Name = $"{ID}";
        rtName.Object.GetBelow<Text>()!.Value = FieldData.Name;
        imgHeroField.Sprite = AtlasManager.GetSprite(kind.Icon.Content);
        imgHeroField.Material = effMat = new(effMat);
        imgFrame.Sprite = CommonHeroIconBase.GradeFrame(kind);
        mark = FieldData.NotifyMark;
        if (mark != null)
            mark.OnChange += FieldNotifyChange;
        else
            FieldNotifyChange(false);
        ResumItem();
    }

    public void OnEvent(EventEnum type, params object[] args) => ResumItem();
    public void ResumItem() => SetUnlockEffect(FieldData is not { IsUnlocked: true });

    /// <param name="isUnlock">True greys the picture: the hero is still to be unlocked.</param>
    public void SetUnlockEffect(bool isUnlock) => effMat.Set("_Gray", isUnlock ? 1 : 0);

    public void FieldNotifyChange(bool notic)
    {
        imgRedPoint.Object.Active = notic;
        SetCanGetEffect(notic);
        if (gmCanCallEff)
            gmCanCallEff.Active = notic;
    }

    public void SetCanGetEffect(bool canCall)
    {
        effMat.Set("_ColorSpeed", 2f);
        effMat.Set("_FlashSpeedY", 7f);
        effMat.Set("_Flow_Light", canCall ? 1 : 0);
    }

    public void Click() => OnClick?.Invoke(this);

    public void PlayEffect()
    {
        goSelected.Active = imgShowEffect.Object.Active = true;
        foreach (var tween in imgShowEffect.Object.GetAllBelow<Tween>())
        {
            tween.Reset();
            tween.Play();
        }
    }

    public void FinishEffect() => goSelected.Active = false;
    public void OnEffectFinish() => imgShowEffect.Object.Active = false;

    /// <summary>Summons without any presentation, for scripts.</summary>
    public void CallHero()
    {
        if (FieldData is { CanCall: true })
            Client.Hero.CallHeroByField(ID, null);
    }
}
