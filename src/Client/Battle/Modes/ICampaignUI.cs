/*
 * Shows boss life, fighters, coins and waves; GameModeTutorial gets it by a cast that may give
 * null.
 */
namespace Game;

public interface ICampaignUI
{
    void ShowBossHP(EnemyDef bossInfo, CharacterHealth characterHealth);
    void EnemyAndHeroInfo(List<Enemy> enemies, List<Hero?> heroes);
    void GetCoin(int count);
    void UpdateWave(int waveCount);
    void ShowAutoWalk(bool isShow);
    void OnControlHeroChanged();
}
