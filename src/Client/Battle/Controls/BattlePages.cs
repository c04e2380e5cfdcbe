using Game;

namespace GameUI;

/// <summary>What the screens of fights do alike.</summary>
public static class BattlePages
{
    /// <summary>Withdraws a page from the rules, unless a newer one has taken its place.</summary>
    public static void Unregister(IGameUI page)
    {
        if (ReferenceEquals(GameModeBase.gameUIInterface, page))
            GameModeBase.gameUIInterface = null;
    }

    /// <summary>Tells whether the fight can be seen. Only then is it drawn and heard.</summary>
    public static void EnterSight(bool inSight)
    {
        Client.EventMgr.SendEvent(EventEnum.UI_EnterGameSight, inSight);
        if (!AudioController.Instance)
            return;
        if (inSight)
            AudioController.Instance.OpenGameSfx();
        else
            AudioController.Instance.CloseGameSfx();
    }

    /// <summary>Shows a boss alone on a bar. Each time that one of its segments is empty, he rages more.</summary>
    public static void ShowBoss(HUDProgressTeam bar, EnemyDef boss, CharacterHealth health)
    {
        bar.Object.Active = false;
        bar.characterHealths.Clear();
        bar.characterHealths.Add(health);
        bar.hpSub = (int)health.HPMax / BossRage.Acts + 1;
        bar.InitBossIcon(boss);
        bar.Object.Active = true;
    }

    /// <summary>Binds the artifact's button, or hides it when there is no skill.</summary>
    public static void ShowArtifact(SkillButton button, Image icon, CharacterSkillSlot? skill, ArtifactInfo? artifact)
    {
        button.Object.Active = skill != null;
        if (skill == null || artifact?.MainSkill is not { } main)
            return;
        button.skillInfo = skill;
        button.cdTime = main.CDTime;
        icon.Sprite = AtlasManager.GetSprite(artifact.Data.Icon);
    }

    public static void CollectPackage()
    {
        if (PackageIcon.ins)
            PackageIcon.ins.Collect();
    }
}
