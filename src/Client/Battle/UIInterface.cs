namespace Game;

/// <summary>The static entry through which screens and the battle controller reach the running fight.</summary>
public static class UIInterface
{
    public static List<HeroDamageStatis> MineDamageStatis => GameManager.ins.gameModeBase.DamageStatis!.MineDamages;
    public static List<HeroDamageStatis> EnemyDamageStatis => GameManager.ins.gameModeBase.DamageStatis!.EnemyDamages;

    public static void ToggleAutoAttack(bool value)
    {
        if (GameManager.ins)
            GameManager.ins.AutoUseSkill = value;
    }

    public static void ToggleAutoFindPath(bool value) => GameManager.ins.AutoFindPath = value;
    public static void ToggleBoostGame(bool value) => GameManager.ins.IsBoostingGame = value;

    /// <summary>Whole seconds that are left; 0 without a fight.</summary>
    public static int CurrentTime() => GameManager.ins ? (int)GameManager.ins.AreaTime : 0;

    public static void OnLoadFinish()
    {
        if (GameManager.ins)
            GameManager.ins.OnLoadFinish();
    }

    public static void OnCloseGame()
    {
        if (GameManager.ins)
            GameManager.ins.OnCloseGame();
    }

    /// <summary>Shows where a hero's skill would go.</summary>
    public static void PrepareSkill(Hero hero, int skillIndex, bool assistHero, bool isLeft) =>
        SkillRune.Ins.ShowRune(hero.characterSkill.skillSlots[skillIndex].skillObject!.runeInfo, assistHero, isLeft, hero);

    public static void PrepareSkill(int heroIndex, int skillIndex)
    {
        if (heroIndex is >= 0 and <= 4)
            PrepareSkill(Hero.HeroList[heroIndex]!, skillIndex, false, heroIndex != 2);
    }

    /// <summary>Returns whether the skill was cast. The aiming marker remembers the hero, so the hero's index is not needed.</summary>
    public static bool ReleaseSkill(int heroIndex, int skillIndex) => SkillRune.Ins.ReleaseSkill(skillIndex);

    /// <summary>Called when the pointer returns to the skill's button, where a release cancels the cast.</summary>
    public static void OnRuneIn() => SkillRune.Ins.OnRuneIn();
    public static void OnRuneOut() => SkillRune.Ins.OnRuneOut();

    /// <summary>Casts an artifact's skill from the first living character of its side.</summary>
    public static void ReleaseArtifactSkill(CharacterSkillSlot skillSlot)
    {
        if (!GameManager.ins || GameManager.ins.NotInBattle || skillSlot.currentCD > 0)
            return;
        var caster = CharacterManager.Ins.GetAliveAlly(skillSlot.skillInfo.user!);
        if (!caster)
            return;
        var skill = skillSlot.skillObject!;
        var info = new SkillInfo(skillSlot, caster.transform.Position, caster.transform.Rotation, caster, CharacterManager.Ins.FindNearstEneny(caster),
            caster.characterSkill.mountPointsDic[skill.mpType], false, false) { isByArtifact = true };
        SkillBase.SpawnSkill(skill, info, true);
        skillSlot.StartCd();
    }

    /// <summary>Switches the camera to another fighter in an arena.</summary>
    public static void ChangeCameraTarget(int heroIndex, bool lookAtEnemy, bool lerp)
    {
        CharacterCom target = lookAtEnemy ? ArenaEnemy.arenaEnemies[heroIndex]! : Hero.HeroList[heroIndex]!;
        QarnCamera.Instance.SetTarget(target, false);
        ProjectorShadow.instance?.SetTarget(target.transform);
    }

    /// <summary>Blocks the player's touches on the interface until <see cref="EnableTouch"/>.</summary>
    public static void DisableTouch() => GameUI.MainUICamera.instance.EnableTouchUI(false);
    public static void EnableTouch() => GameUI.MainUICamera.instance.EnableTouchUI(true);

    /// <summary>Creates a hero's model for a screen.</summary>
    public static CharacterUIShow? ShowUIHero(string name, bool showWeaponPartical)
    {
        var prefab = UResources.Load<SceneObject>("npc/" + name);
        if (!prefab)
            prefab = UResources.Load<SceneObject>("hero/" + name);
        if (!prefab)
        {
            Log.Error($"There is no model {name}.");
            return null;
        }
        var shown = CharacterUIShow.SetPrefabToUIShow(prefab.Clone(Vector3.Zero, Quaternion.Identity));
        if (shown)
            shown.characterRenderer.ShowWeaponPartical = showWeaponPartical;
        return shown;
    }

    public static void ShowUIHeroAsync(string name, Action<CharacterUIShow?> onDone) => UResources.LoadAsync<SceneObject>("hero/" + name, prefab =>
        onDone(prefab ? CharacterUIShow.SetPrefabToUIShow(prefab.Clone(Vector3.Zero, Quaternion.Identity)) : null));

    public static SceneObject ShowUIBossScene(string name)
    {
        var scene = UResources.Load<SceneObject>("hero/" + name)!.Clone(Vector3.Zero, Quaternion.Identity);
        LayerManager.SetLayerRecursion(scene, LayerManager.ins.uiHero);
        return scene;
    }
}
