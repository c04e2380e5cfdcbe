using GameUI;

namespace Game;

/// <summary>Owns a fighter's life bar and spawns the numbers and words that float over the fighter.</summary>
public class DisplayHUD : Component
{
    /// <summary>The latest texts of numbers, by their hash. A fight repeats few values, so it soon formats none.</summary>
    static readonly (long Value, string? Text)[] written = new (long, string?)[2048];

    /// <summary>The point that the bar follows and over which texts appear.</summary>
    public Place target;
    public HUDProgressBase? mHPProgress;

    CharacterHealth characterHealth = null!;

    static GameObjectManager Templates => GameObjectManager.Ins;

    public void SetCharacterHealth(CharacterHealth characterHealth)
    {
        this.characterHealth = characterHealth;
        characterHealth.doDeath += _ => HideHud();
    }

    /// <summary>A fighter keeps its bar when its attributes are applied again.</summary>
    /// <param name="isNeedHide">The bar shows only for a moment after each change.</param>
    public HUDProgressBase InitProgress(HeroInfo heroInfo, SceneObject progressHUD, bool isNeedHide)
    {
        if (!mHPProgress)
        {
            mHPProgress = Pool.SpawnHUD(progressHUD, UI.HUD.Place).Get<HUDProgressBase>()!;
            mHPProgress.Place.LocalScale = Vector3.One;
            mHPProgress.Place.ToBack();
        }
        mHPProgress.followTargetCom!.target = target;
        mHPProgress.isNeedHided = isNeedHide;
        mHPProgress.Watch(characterHealth);
        mHPProgress.InitHeroInfo(heroInfo);
        return mHPProgress;
    }

    protected override void OnDestroyed()
    {
        if (mHPProgress)
            Pool.ReleaseHUD(mHPProgress.Object);
    }

    /// <summary>A boss has the bar of the screen instead.</summary>
    public void ShowHud()
    {
        if (mHPProgress && !Object.Get<Boss>())
            mHPProgress.Object.Active = true;
    }

    public void HideHud()
    {
        if (mHPProgress)
            mHPProgress.Object.Active = false;
    }

    public void InitNickName(string nickName)
    {
        if (mHPProgress is HUDCharacterProgress bar)
            bar.InitName(nickName);
    }

    public void SetKillCount(int killCount)
    {
        if (mHPProgress is HUDCharacterProgress bar)
            bar.SetKillCount(killCount);
    }

    public bool IsMyHero() => characterHealth.characterState.union == CharacterUnion.Union_2;

    /// <param name="extra">Whether this is extra damage on top of a hit.</param>
    /// <param name="isDie">Whether the hit is an instant kill.</param>
    public void LessHP(float value, bool critical, bool extra, bool isDie)
    {
        if (float.IsInfinity(value))
            ShowOneHitKill();
        else if (extra)
            Number(Templates.lessHPExtraHUDPrefab, -1, value);
        else if (critical)
            Number(Templates.lessHPCriticalHUD_Prefab, -1, value);
        else if (isDie)
            ShowOneHitKill();
        else
            Number(IsMyHero() ? Templates.lessAllyHPHUDPrefab : Templates.lessHPHUDPrefab, -1, value);
    }

    public void AddHP(float value, bool critical) =>
        Number(critical ? Templates.addHPHUDCriticalPrefab : Templates.addHPHUDPrefab, 1, value);

    public void ShowMiss() => Word(Templates.missHUDPrefab);
    public void ShowOneHitKill() => Word(Templates.oneHitKillHUDPrefab);
    public void ShowMImmunity() => Word(Templates.mImmunityHUDPrefab);
    public void ShowPImmunity() => Word(Templates.pImmunityHUDPrefab);
    public void ShowName() => Word(Templates.hud_name_prefab);

    /// <param name="sign">-1 for damage, 1 for healing.</param>
    void Number(SceneObject? template, int sign, float value)
    {
        if (!template || value < 1 || !HUDText.IsLayerShown)
            return;
        var signed = sign * (long)value;
        ref var known = ref written[signed & (written.Length - 1)];
        if (known.Value != signed)
            known = (signed, $"{signed:+0;-0}");
        HUDText.Spawn(template, target, known.Text!);
    }

    void Word(SceneObject? template)
    {
        if (template)
            HUDText.Spawn(template, target);
    }
}
