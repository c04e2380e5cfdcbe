namespace Game;

/// <summary>What a screen of a fight shows for its mode.</summary>
public interface IGameUI
{
    void UnlockSkill(int heroIndex);
    void InitHeroHpProgress(int heroIndex, CharacterHealth characterHealth, bool isEnemy);
    void InitHeroSkill(int heroIndex, int slotId, CharacterSkillSlot skillInfo);
    void InitTeamSkill(CharacterSkillSlot skillInfo);

    /// <summary>None when the player wears no artifact.</summary>
    void InitArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo);
    void InitEnemyArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo);
    void SetHeroInfo(HeroInfo heroInfo, int heroIndex);
    void HeroDied(int heroIndex, bool isEnemy);
    void SelectHero(int heroIndex);
    void GetPackage();
    void ShowPlayUi(bool show);
}
