using Game;

namespace GameClient;

/// <summary>
/// A place where the player can fight. Its feature tells the server how fights begin and end; what is the same everywhere stands
/// here. Before a fight: <see cref="InitEnemy"/>, then <see cref="ModGame.StartGame"/> with this as <see cref="ModGame.MapInfo"/>.
/// </summary>
public abstract class MapInfo(MapData data)
{
    public MapData Data { get; protected set; } = data;

    public virtual LevelData? LevelData => Data.LevelData;

    /// <summary>For bosses.</summary>
    public virtual PrimaryAttr AttrFactor => Data.AttrFactor;

    /// <summary>Each hands over whether the server has agreed.</summary>
    public abstract void StartGame(Action<bool>? onDone);
    public abstract void GameWin(Action<bool>? onDone);
    public abstract void GameFail(Action<bool>? onDone);

    /// <summary>The scene is there.</summary>
    public virtual void OnGameReady() => Client.Game.ActivateGame();

    /// <summary>The player leaves; the next fight finds everything as it was.</summary>
    public virtual void CloseGame()
    {
        if (GameManager.ins && !GameManager.ins.gameIsOver)
            Client.EventMgr.SendEvent(EventEnum.GameScene_Abort, Client.Game.Mode, Data.MapID, 0);
        LevelData?.EnemyGroups.FirstOrDefault()?.Team?.RemoveExtraEffect();
        LevelData?.Release();
    }

    public virtual bool CanAutoFight => true;
    public virtual bool CanBoostFight => true;

    /// <summary>Adds the reward for an enemy to the fight's own.</summary>
    public virtual GameReward OnKillEnemy(EnemyDef enemy)
    {
        var reward = new GameReward { GoldReward = GetKillGoldReward(enemy) };
        if (enemy.Rewards != null)
            reward.Add(enemy.Rewards);
        Client.EventMgr.SendEvent(EventEnum.GameScene_KillEnemy, this, enemy, reward);
        Client.Game.GameInfo.Reward.Add(reward);
        return reward;
    }

    /// <summary>Makes the heroes that the enemies are.</summary>
    public virtual void InitEnemy()
    {
        foreach (var group in LevelData!.EnemyGroups)
            foreach (var enemy in group.Enemys)
            {
                var hero = new HeroInfo(enemy.ID, enemy.Rank, enemy.Rating, enemy.Level, enemy.Level, 0, 0, 1, null);
                foreach (var skill in hero.Skills)
                    skill.Level = Math.Max(1, (int)(hero.Level * Data.SkillFactor));
                hero.CalcProperty();
                enemy.HeroInfo = hero;
            }
    }

    /// <summary>Rolls what the level drops, and hides each piece on one of the enemies who can carry something.</summary>
    public virtual void InitDrop()
    {
        var dropped = new List<ItemData>();
        foreach (var drop in Data.DropItems)
            for (var left = CalcDrop(drop); left > 0; left--)
                dropped.Add(drop.Item);
        Client.EventMgr.SendEvent(EventEnum.GameScene_CalcDrop, this, dropped);

        var carriers = new List<EnemyDef>();
        foreach (var group in LevelData!.EnemyGroups)
            foreach (var enemy in group.Enemys)
            {
                enemy.Rewards = enemy.Drop > 0 ? new() : null;
                if (enemy.Drop > 0)
                    carriers.Add(enemy);
            }
        if (carriers.Count == 0)
            return;
        var weights = carriers.Sum(enemy => enemy.Drop);
        foreach (var item in dropped)
        {
            var place = RandomStream.Rules.Range(1, weights + 1);
            foreach (var carrier in carriers)
            {
                if (carrier.Drop >= place)
                {
                    carrier.Rewards!.DroppedItems.Add(item);
                    break;
                }
                place -= carrier.Drop;
            }
        }
    }

    /// <summary>How many pieces drop this time.</summary>
    public virtual int CalcDrop(DropItemData drop) =>
        RandomStream.Rules.Range(1, 101) > drop.Probability ? 0 : RandomStream.Rules.Range(drop.Min, drop.Max + 1);

    public virtual int GetKillGoldReward(EnemyDef enemy)
    {
        var gold = enemy.HeroInfo!.KillGoldReward;
        return enemy.BossType == BossType.Normal ? gold : (int)MathF.Ceiling(gold * Client.System.GetMiscValue<float>("Game.BossGoldBonus"));
    }

    public virtual List<ItemData> GetKillDropItems(EnemyDef enemy) => [.. enemy.Rewards?.DroppedItems ?? []];
}
