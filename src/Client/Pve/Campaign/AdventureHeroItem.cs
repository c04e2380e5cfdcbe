using ZorvPlugin.Focus;
using Game;

namespace GameUI;

/// <summary>A place of the team on a battle screen. It flashes the skills that its hero casts and, in a boss fight or, if he has lost some, on a quiet page, shows his life.</summary>
public sealed class AdventureHeroItem : Component, IPointerClick
{
    const float FlashSeconds = 1.2f;
    const string Vacant = "待上阵";

    public CommonHeroIconBase heroIconBase;
    public CommonRedPoint redPoint;
    public SceneObject goNoHero;
    public SceneObject goHero;
    public SceneObject goDie;

    /// <summary>Darkens the portrait in a fight until the hero's greatest skill is ready.</summary>
    public SceneObject goShade;

    /// <summary>Shines while the hero's greatest skill is ready.</summary>
    public SceneObject goReady;
    public Text txtHeroName;

    public SceneObject goSkill;
    public SceneObject goStar;
    public Image skillIcon;
    public TweenScale tweenScale;
    public TweenTurn tweenRotation;
    public TweenGroupAlpha tweenAlpha;

    public SceneObject goSlider;
    public Slider foreSlider;
    public Slider centerSlider;
    public Image lifeColor;

    HeroInfo? heroInfo;
    Hero? hero;
    bool isFightBoss, showsLife;

    /// <summary>When a blow last took life, in real seconds, and how heavy it was, from 0 to 1.</summary>
    double struckAt = double.NegativeInfinity;
    float struckWith;
    bool canAdd = true;

    protected override void OnCreated()
    {
        tweenScale.Finished.Add(SetEffect);
        tweenAlpha.Finished.Add(() => goSkill.Active = tweenAlpha.IsForward);
    }

    /// <summary>A hero reports his skills to one cell only, so a cell that comes back claims them again.</summary>
    protected override void OnEnabled() => hero = null;

    /// <summary>Fills a cell of the idle fight.</summary>
    /// <param name="canAdd">An empty cell leads to the formation board.</param>
    public void SetData(HeroInfo? info, bool canAdd)
    {
        this.canAdd = canAdd;
        Fill(info, isFightBoss: false);
        goNoHero.Active = info == null && canAdd;
    }

    /// <summary>Fills a cell that follows its hero's life. Nobody joins a fight, so an empty one would only lie over it.</summary>
    public void SetFightData(HeroInfo? info)
    {
        Object.Active = info != null;
        Fill(info, isFightBoss: true);
        goNoHero.Active = false;
        foreSlider.Value = centerSlider.Value = 1;
        lifeColor.Color = HUDProgressBase.Blue; // Until the fighter is there and knows better.
    }

    void Fill(HeroInfo? info, bool isFightBoss)
    {
        this.isFightBoss = isFightBoss;
        heroInfo = info;
        hero = null;
        goHero.Active = info != null;
        goSkill.Active = goDie.Active = false;
        ShowLife(isFightBoss || QuietPage.IsQuiet);
        txtHeroName.Value = info?.Data.NameColored ?? Vacant;
        if (Object.Get<FocusItem>() is var focus && focus)
            focus.IsActive = !isFightBoss && (info != null || canAdd); // Nothing else answers a press.
        if (info == null)
            return;
        heroIconBase.SetData(info);
        if (isFightBoss)
            heroIconBase.HideGrowth();
    }

    /// <summary>The life takes the place of the name.</summary>
    void ShowLife(bool shows)
    {
        showsLife = shows;
        goShade.Active = shows && heroInfo != null;
        goReady.Active = false;
        goSlider.Active = isFightBoss && heroInfo != null;
        txtHeroName.Object.Active = !shows || heroInfo == null;
        redPoint.SetData(shows ? null : heroInfo?.NotifyMark);
    }

    protected override void OnFrame()
    {
        if (heroInfo == null)
            return;
        if (!isFightBoss && showsLife != QuietPage.IsQuiet)
        {
            ShowLife(!showsLife);
            goDie.Active = false;
        }
        // The fighter is made anew with each scene and after each defeat.
        if (!hero)
            FindHero();
        if (!showsLife || !hero)
            return;
        var (health, hasFallen) = (hero.characterHealth, hero.characterRenderer.HasFallen);
        goReady.Active = !hasFallen && hero.characterSkill.Greatest is { Useable: true };
        if (hasFallen)
        {
            HeroDie();
            return;
        }
        goDie.Active = false;
        // Full bars would only tell that nothing happens.
        goSlider.Active = isFightBoss || health.HP < health.HPMax;
        lifeColor.Color = hero.LifeColor;
        ShowLoss(health.HP / health.HPMax);
    }

    /// <summary>A blow shakes the portrait, and what it has taken stays white for a moment before it drains.</summary>
    void ShowLoss(float life)
    {
        const float slight = .015f, white = .45f, shaking = .4f, swings = 5, most = 9, heavy = .15f;
        if (foreSlider.Value - life > slight)
            (struckAt, struckWith) = (Time.RealNow, Math.Min((foreSlider.Value - life) / heavy, 1));
        foreSlider.Value = life;
        var since = (float)(Time.RealNow - struckAt);
        if (since > white || centerSlider.Value < life)
            HUDBar.Follow(centerSlider, foreSlider, .15f);
        var swing = since < shaking ? (1 - since / shaking) * MathF.Sin(since / shaking * swings * MathF.Tau) : 0;
        heroIconBase.Place.LocalAngles = new(0, 0, swing * (.5f + .5f * struckWith) * most);
    }

    void FindHero()
    {
        foreach (var fighter in Hero.HeroList)
            if (fighter && fighter.info?.Data.ID == heroInfo!.Data.ID)
            {
                hero = fighter;
                fighter.characterSkill.OnActionUseSkill = SetSkill;
                return;
            }
    }

    public void HeroDie()
    {
        goDie.Active = true;
        foreSlider.Value = centerSlider.Value = 0;
    }

    public void SetSkill(CharacterSkillSlot slot)
    {
        if (!this || !Object.ActiveInTree || slot.clientInfo is not { } skill)
            return;
        skillIcon.Sprite = AtlasManager.GetSprite(skill.Data.Icon!);
        goSkill.Active = true;
        goStar.Active = false;
        foreach (var tween in (ReadOnlySpan<Tween>)[tweenScale, tweenAlpha, tweenRotation])
        {
            tween.Play();
            tween.Reset();
        }
        CallLater(SkillEnd, FlashSeconds);
    }

    public void SetEffect() => goStar.Active = true;
    public void SkillEnd() => tweenAlpha.Play(false);

    public void OnPointerClick(PointerEvent e)
    {
        if (isFightBoss)
            return;
        if (heroInfo != null)
            CharacterBoard.Show(heroInfo);
        else if (canAdd && AdventurePlayBoard.instance)
            AdventurePlayBoard.instance.ChangeTeam();
    }
}
