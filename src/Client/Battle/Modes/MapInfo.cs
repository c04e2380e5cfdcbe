using Game;

namespace GameClient;

/// <summary>
/// A map that the player can fight on. Subclasses report the start and end of fights to the server. To start a fight, call
/// <see cref="InitEnemy"/>, set <see cref="ModGame.MapInfo"/> and call <see cref="ModGame.StartGame"/>.
/// </summary>
public abstract class MapInfo(MapData data)
{
    public MapData Data { get; protected set; } = data;

    public virtual LevelData? LevelData => Data.LevelData;

    /// <summary>Applies to bosses only.</summary>
    public virtual PrimaryAttr AttrFactor => Data.AttrFactor;

    /// <summary>The callbacks of these requests receive whether the server accepted them.</summary>
    public abstract void StartGame(Action<bool>? onDone);
    public abstract void GameWin(Action<bool>? onDone);
    public abstract void GameFail(Action<bool>? onDone);

    /// <summary>Called when the scene has loaded.</summary>
    public virtual void OnGameReady() => Client.Game.ActivateGame();

    /// <summary>Called when the player leaves. Resets the map for the next fight.</summary>
    public virtual void CloseGame()
    {
        if (GameManager.ins && !GameManager.ins.gameIsOver)
            Client.EventMgr.SendEvent(EventEnum.GameScene_Abort, Client.Game.Mode, Data.MapID, 0);
        LevelData?.EnemyGroups.FirstOrDefault()?.Team?.RemoveExtraEffect();
        LevelData?.Release();
    }

    public virtual bool CanAutoFight => true;
    public virtual bool CanBoostFight => true;

    /// <summary>Adds an enemy's reward to the fight's total.</summary>
    public virtual GameReward OnKillEnemy(EnemyDef enemy)
    {
        var reward = new GameReward { GoldReward = GetKillGoldReward(enemy) };
        if (enemy.Rewards != null)
            reward.Add(enemy.Rewards);
        Client.EventMgr.SendEvent(EventEnum.GameScene_KillEnemy, this, enemy, reward);
        Client.Game.GameInfo.Reward.Add(reward);
        return reward;
    }

    /// <summary>Creates the <see cref="HeroInfo"/> of each enemy.</summary>
    public virtual void InitEnemy()
    {
        foreach (var group in LevelData!.EnemyGroups)
            foreach (var enemy in group.Enemys)
                enemy.HeroInfo = NewEnemy(enemy);
    }

    internal HeroInfo NewEnemy(EnemyDef enemy)
    {
        var hero = new HeroInfo(enemy.ID, enemy.Rank, enemy.Rating, enemy.Level, enemy.Level, 0, 0, 1, null);
        foreach (var skill in hero.Skills)
            skill.Level = Math.Max(1, (int)(hero.Level * Data.SkillFactor));
        hero.CalcProperty();
        return hero;
    }

    /// <summary>Rolls the level's drops and assigns each item to a random enemy that can carry one.</summary>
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

    /// <summary>Rolls how many of an item drop.</summary>
    public virtual int CalcDrop(DropItemData drop) =>
        RandomStream.Rules.Range(1, 101) > drop.Probability ? 0 : RandomStream.Rules.Range(drop.Min, drop.Max + 1);

    public virtual int GetKillGoldReward(EnemyDef enemy)
    {
        var gold = enemy.HeroInfo!.KillGoldReward;
        return enemy.BossType == BossType.Normal ? gold : (int)MathF.Ceiling(gold * Client.System.GetMiscValue<float>("Game.BossGoldBonus"));
    }

    public virtual List<ItemData> GetKillDropItems(EnemyDef enemy) => [.. enemy.Rewards?.DroppedItems ?? []];
}
