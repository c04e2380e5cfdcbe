namespace GameClient;

/// <summary>A story fight, which is not reported to the server.</summary>
public class HelpMapInfo(CampaignData data) : MapInfo(data)
{
    public override void StartGame(Action<bool>? onDone) { }
    public override void GameWin(Action<bool>? onDone) { }
    public override void GameFail(Action<bool>? onDone) { }
    public override bool CanAutoFight => false;
    public override bool CanBoostFight => false;
    public override GameReward OnKillEnemy(EnemyDef enemy) => new();
}
