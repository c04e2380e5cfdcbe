namespace GameClient;

/// <summary>What a boss fight needs of its module: the player's team, the buffs and the tuning values.</summary>
public abstract class ModBoss : ClientModule
{
    /// <summary>All boss buffs by item id, in the order of their table.</summary>
    protected readonly OrderedDictionary<int, BossBuff> buffList = [];

    /// <summary>The buffs that the next start takes along, in the order in which they were picked.</summary>
    public readonly OrderedDictionary<int, BossBuff> ChooseBossBuffs = [];

    /// <summary>Null until it is loaded or saved.</summary>
    public TeamInfo? Team;

    public abstract SystemFunc GetFunc();

    /// <summary>This and the next three are seconds.</summary>
    public abstract int HeroReviveCD { get; }
    public abstract int HeroGodTime { get; }
    public abstract int TeamReviveCD { get; }
    public abstract int BossFaintTime { get; }

    public abstract string MatchRule { get; }

    public abstract void GetTeam(Action<bool>? onDone);
    public abstract void SetTeam(TeamInfo team, Action<bool>? onDone);

    public SystemFunc GetAutoReviveFunc() => Client.FuncMgr.GetFunc("WorldBoss.AutoRevive")!;

    public BossBuff? GetBuff(int buffID) => buffList.GetValueOrDefault(buffID);

    public List<BossBuff> GetBuffList() => [.. buffList.Values];

    /// <summary>Returns the picked buffs of which the player still holds one.</summary>
    public List<BossBuff> GetActiveBuffList() => [.. ChooseBossBuffs.Values.Where(buff => buff.CanActivate)];

    public override void OnHeroGone(HeroInfo hero) => Team?.RemoveHero(hero);
}
