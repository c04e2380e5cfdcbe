namespace Game;

/// <summary>A hero of another player's team.</summary>
public abstract class Opponent : CharacterCom
{
    public int index;

    /// <summary>The kinds with which the opponent reports its spawn and its death.</summary>
    private protected abstract CharacterKind ComesAs { get; }
    private protected abstract CharacterKind DiesAs { get; }

    private protected static T Create<T>(Vector3 pos, Quaternion rot, EnemyDef enemyDef, Func<SceneObject, T> setPrefab) where T : Opponent
    {
        var heroInfo = enemyDef.HeroInfo!;
        var opponent = setPrefab(CharacterManager.Ins.InsCharacterFromPreload(heroInfo.Data.Data.Prefab, pos, rot));
        opponent.c.ApplyAttr(heroInfo, false);
        opponent.characterAi.AutoFindPath = opponent.characterAi.AutoUseSkill = true;
        return opponent;
    }

    private protected void JoinFight(AIBase ai)
    {
        c.JoinFight(CharacterUnion.Union_4, ai);
        characterAttack.alwaysFinishAttack = true;
    }

    /// <summary>Gives the opponent its team slot and its move speed.</summary>
    private protected void Enter(int slot)
    {
        index = slot;
        characterControl.RunAt(7);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        characterAi.AutoFindPath = true;
        characterHealth.doDeath += murderer => GameEvent.Ins.OnCharacterDead(DiesAs, this, murderer);
    }

    protected override void OnStarted() => GameEvent.Ins.OnCharacterSpawn(ComesAs, this);

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity) =>
        c.ShowLife(heroInfo, GameObjectManager.Ins.simpleRedProgHUDPrefab, HUDProgressBase.Red);

    /// <summary>
    /// Sorts by career; within career 1 the strongest come first, within others the shortest attack range. Null entries stay in place.
    /// </summary>
    private protected static void Sort(IList<EnemyDef?> enemyDefs)
    {
        for (var i = 0; i < enemyDefs.Count; i++)
            for (var j = i + 1; j < enemyDefs.Count; j++)
                if (enemyDefs[i] is { } first && enemyDefs[j] is { } second && IsBefore(second, first))
                    Swap(i, j, enemyDefs);
    }

    static bool IsBefore(EnemyDef one, EnemyDef other)
    {
        BaseHeroData data = one.HeroData.Data, others = other.HeroData.Data;
        if (data.Career.ID != others.Career.ID)
            return data.Career.ID < others.Career.ID;
        return data.Career.ID == 1 ? one.HeroInfo!.BattlePoint > other.HeroInfo!.BattlePoint : data.AttackRange < others.AttackRange;
    }

    private protected static void Swap(int i, int j, IList<EnemyDef?> enemyDefs) => (enemyDefs[i], enemyDefs[j]) = (enemyDefs[j], enemyDefs[i]);
}
