namespace Game;

/// <summary>What the screen of the world-boss fight shows besides <see cref="IGameUI"/>. Times are whole seconds.</summary>
public interface IWorldBossUI
{
    void ShowBossHP(EnemyDef bossInfo, FakeWorldBossDamageInfo damageInfo);

    /// <summary>Announces that the boss has just risen to another floor.</summary>
    void ShowFloor();

    void ShowWaitingTime(int time);
    void UpdateWaitingTime(int time);
    void CloseWaitingTime();
    void ShowTeamWaitingTime(int time);
    void UpdateTeamWaitingTime(int time);
    void CloseTeamWaitingTime();
    void ShowPlayUI();
    void ShowOtherPlayersInfo(List<FakeWorldBossPlayerInfo> players);
    void ShowMyHeroInfo(List<HeroInfo> heroes);
}
