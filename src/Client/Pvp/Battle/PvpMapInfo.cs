namespace GameClient;

/// <summary>A map on which the player fights another player's stored team. Such fights drop nothing.</summary>
public abstract class PvpMapInfo(MapData data) : MapInfo(data)
{
    /// <summary>The opponent whom the battle screens show.</summary>
    public abstract PvpEnemy? Enemy { get; }

    /// <summary>Returns a level with the one empty group that <see cref="InitEnemy"/> fills.</summary>
    public static LevelData NewLevel(int roadLine, float camera = 0) => new() { RoadLine = roadLine, EnemyGroups = [new() { Camera = camera }] };

    /// <summary>Loads the scene after the server has accepted the start.</summary>
    protected void EnterBattle(GameMode mode, TeamInfo team)
    {
        InitEnemy();
        InitDrop();
        var game = Client.Game;
        game.MapInfo = this;
        game.Mode = mode;
        game.IsOnline = false;
        game.GameInfo.Team = team;
        game.EnemyArtifact = Enemy!.Artifact;
        game.StartGame(Data.SceneName);
    }

    public override void InitEnemy()
    {
        var team = Enemy!.Team ?? new();
        // The same opponent can be fought again, so the effects are made anew instead of added.
        team.RefreshTeamBuff();
        var group = LevelData!.EnemyGroups[0];
        group.Enemys = [.. team.Heros.OfType<HeroInfo>().Select(hero => new EnemyDef(hero))];
        group.Team = team;
    }

    /// <summary>Both sides fight by themselves, so there is nothing to choose.</summary>
    public override bool CanAutoFight => false;

    public override void InitDrop() { }

    public override int GetKillGoldReward(EnemyDef enemy) => 0;

    public override List<ItemData> GetKillDropItems(EnemyDef enemy) => [];
}
