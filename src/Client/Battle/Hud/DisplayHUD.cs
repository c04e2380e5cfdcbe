namespace Game;

/// <summary>Shows over a fighter what happens to it: its life, and each hit and cure as a number.</summary>
public class DisplayHUD : Component
{
    /// <summary>Numbers of one fighter appear side by side.</summary>
    const float Aside = .8f;

    public HUDProgressBase? mHPProgress;

    CharacterHealth health = null!;
    int shown;

    static GameObjectManager Templates => GameObjectManager.Ins;

    public void SetCharacterHealth(CharacterHealth characterHealth) => health = characterHealth;

    /// <param name="isNeedHide">It waits for <see cref="ShowHud"/>.</param>
    public HUDProgressBase InitProgress(HeroInfo heroInfo, SceneObject progressHUD, bool isNeedHide)
    {
        if (!mHPProgress)
        {
            mHPProgress = progressHUD.Clone(health.transform).Get<HUDProgressBase>()!;
            mHPProgress.Follow(health);
            if (health.Object.Get<Enemy>() is var enemy && enemy && enemy.enemyDef is { BossType: not BossType.Normal })
                mHPProgress.Place.LocalScale *= 1.5f;
        }
        mHPProgress.Object.Active = !isNeedHide;
        return mHPProgress;
    }

    public void InitNickName(string nickName) => Word(Templates.hud_name_prefab, nickName);

    public void ShowHud() => Show(true);
    public void HideHud() => Show(false);

    void Show(bool on)
    {
        if (mHPProgress)
            mHPProgress.Object.Active = on;
    }

    /// <param name="extra">Damage on top of a hit.</param>
    /// <param name="isDie">It kills at once.</param>
    public void LessHP(float value, bool critical, bool extra, bool isDie) => Number(value,
        critical ? Templates.lessHPCriticalHUD_Prefab
        : isDie ? Templates.oneHitKillHUDPrefab
        : extra ? Templates.lessHPExtraHUDPrefab
        : health.Object.Tag == LayerManager.ins.playerTag ? Templates.lessAllyHPHUDPrefab
        : Templates.lessHPHUDPrefab);

    public void AddHP(float value, bool critical) => Number(value, critical ? Templates.addHPHUDCriticalPrefab : Templates.addHPHUDPrefab);
    public void ShowMiss() => Word(Templates.missHUDPrefab, "闪避");
    public void ShowPImmunity() => Word(Templates.pImmunityHUDPrefab, "免疫");

    void Number(float value, SceneObject? template)
    {
        if (template && value >= .5f)
            HUDText.Spawn(template, Head, (int)MathF.Round(value), (++shown % 3 - 1) * Aside);
    }

    void Word(SceneObject? template, string text)
    {
        if (template)
            HUDText.Spawn(template, Head, text);
    }

    Place Head => health.characterSkill.mountPointsDic[MountPointType.Head];
}
