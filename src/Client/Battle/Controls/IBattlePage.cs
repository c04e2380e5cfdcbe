using Game;

namespace GameUI;

/// <summary>
/// The screen of a fight against monsters, as the rules see it. Every operation does nothing unless a page implements it, so the
/// pages of bosses, trials and the maze name only what they show.
/// </summary>
public interface IBattlePage : ICampaignUI, IGameUI
{
    void ICampaignUI.ShowBossHP(EnemyDef bossInfo, CharacterHealth characterHealth) { }
    void ICampaignUI.EnemyAndHeroInfo(List<Enemy> enemies, List<Hero?> heroes) { }
    void ICampaignUI.GetCoin(int count) { }
    void ICampaignUI.UpdateWave(int waveCount) { }
    void ICampaignUI.ShowAutoWalk(bool isShow) { }
    void ICampaignUI.OnControlHeroChanged() { }

    void IGameUI.UnlockSkill(int heroIndex) { }
    void IGameUI.InitHeroHpProgress(int heroIndex, CharacterHealth characterHealth, bool isEnemy) { }
    void IGameUI.InitHeroSkill(int heroIndex, int slotId, CharacterSkillSlot skillInfo) { }
    void IGameUI.InitTeamSkill(CharacterSkillSlot skillInfo) { }
    void IGameUI.InitArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo) { }
    void IGameUI.InitEnemyArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo) { }
    void IGameUI.SetHeroInfo(HeroInfo heroInfo, int heroIndex) { }
    void IGameUI.HeroDied(int heroIndex, bool isEnemy) { }
    void IGameUI.SelectHero(int heroIndex) { }
    void IGameUI.GetPackage() { }
    void IGameUI.ShowPlayUi(bool show) { }
}
