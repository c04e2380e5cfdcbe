namespace Game;

/// <summary>The calls that a game mode makes to its battle screen.</summary>
public interface IGameUI
{
    void UnlockSkill(int heroIndex);
    void InitHeroHpProgress(int heroIndex, CharacterHealth characterHealth, bool isEnemy);
    void InitHeroSkill(int heroIndex, int slotId, CharacterSkillSlot skillInfo);
    void InitTeamSkill(CharacterSkillSlot skillInfo);

    /// <summary>Both arguments are null if the player has no artifact equipped.</summary>
    void InitArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo);
    void InitEnemyArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo);
    void SetHeroInfo(HeroInfo heroInfo, int heroIndex);
    void HeroDied(int heroIndex, bool isEnemy);
    void SelectHero(int heroIndex);
    void GetPackage();
    void ShowPlayUi(bool show);
}
