namespace Game;

/// <summary>The templates that all fights share: floating texts, bars, markers and effects. The scene sets them.</summary>
public class GameObjectManager : Singleton<GameObjectManager>
{
    /// <summary>Paths of effects.</summary>
    public string commonInvicibleEffect = "", commonMInvicibleEffect = "", commonPInvicibleEffect = "";

    public ResObject? hudSkillNameEnemy, hudSkillNameAlly;

    /// <summary>The name of the skill whose caster has the stage.</summary>
    public ResObject? hudGreatSkillName;
    public ResObject? coinEffectPrefab, bossIndicatorPrefab;
    public ResObject? runePreWarnCirclePrefab, runePreWarnLinePrefab, runePreWarnSectorPrefab;
    public ResObject? EnchantEffect, BossEffect, DashEffect, dialogHUDPrefab;
    public ResObject? lessHPHUDPrefab, heavyHUDPrefab, lessAllyHPHUDPrefab, lessHPExtraHUDPrefab, lessHPCriticalHUD_Prefab;
    public ResObject? addHPHUDPrefab, addHPHUDCriticalPrefab, oneHitKillHUDPrefab, missHUDPrefab;

    /// <summary>The word over an enemy whose great skill has been broken off.</summary>
    public ResObject? brokenHUDPrefab;

    /// <summary>The word over whoever is the reason that nothing comes of what the player wants.</summary>
    public ResObject? refusalHUDPrefab;

    /// <summary>The name of a skill that the player has pressed, where nothing else tells of it.</summary>
    public ResObject? pressedHUDPrefab;

    /// <summary>The life bars of heroes and of enemies.</summary>
    public ResObject? progressHUDPrefab, simpleRedProgHUDPrefab;

    /// <summary>The wider bar with a name, for great enemies and for duels.</summary>
    public ResObject? greatLifeHUDPrefab;

    /// <summary>The name under the feet of another player's hero.</summary>
    public ResObject? guestNamePrefab;

    /// <summary>The mark over an own hero whose life is low.</summary>
    public ResObject? mImmunityHUDPrefab, pImmunityHUDPrefab, dropItemPrefab;
    public ResObject? hud_buff_prefab, hud_debuff_prefab, hud_name_prefab, hud_skill_timer_prefab;
    public ResObject? daluandouEffect, PotionHpPrefab;
    public ResObject? EnemySpawnEffect, EnemySpawnWithSmokeEffect, HeroSpawnEffect;

    /// <summary>The light by which a fall is noticed among many who fight.</summary>
    public ResObject? HeroFallEffect;
    public ResObject? BattlePreparationTrigger, bossEggPrefab, tutorialSmoke, tutorialBoss;
}
