using Game;

namespace GameUI;

/// <summary>The maze's play board as the rules of the fight see it.</summary>
public sealed class MazePage : Component, IBattlePage
{
    protected override void OnCreated() => GameModeBase.gameUIInterface = this;
    protected override void OnDestroyed() => BattlePages.Unregister(this);

    public void ShowBossHP(EnemyDef bossInfo, CharacterHealth characterHealth)
    {
        var board = MazePlayBoard.instance!;
        BattlePages.ShowBoss(board.EnemyHPProgress, bossInfo, characterHealth);
        board.txtBossName.Value = bossInfo.HeroData.Data.Name;
        board.txtLevel.Value = $"{bossInfo.Level}";
    }
}
