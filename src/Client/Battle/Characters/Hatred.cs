namespace Game;

/// <summary>
/// A fighter's threat table. An enemy's threat is its base value plus what its damage has earned, and infinite while it taunts the
/// fighter. In some modes only taunts count.
/// </summary>
public class Hatred
{
    public readonly CharacterCom User;

    /// <summary>
    /// The threat that this fighter has for its enemies from the start, and the threat that each point of its damage adds.
    /// </summary>
    public float BaseHatredValue, HatredEarning;

    /// <summary>When false, only taunts count.</summary>
    public bool TakeEffect;

    /// <summary>The threat earned by damage, keyed by the enemy's <see cref="CharacterHealth"/>.</summary>
    public readonly Dictionary<CharacterCom, float> HatredDict = [];

    public Hatred(CharacterCom user)
    {
        User = user;
        var data = user.characterState.heroInfo!.Data.Data;
        (BaseHatredValue, HatredEarning) = (data.BaseHatred, data.AttackHatred);
        foreach (var (side, characters) in CharacterManager.allCharacters)
            if (CharacterUtility.IsEnemy(user, side))
                foreach (var character in characters)
                    Add(character);
        GameEvent.Ins.OnCharacterSpawn += OnCharacterSpawn;
        GameEvent.Ins.OnCharacterDead += OnCharacterDead;
        user.characterHealth.doHurt += OnUserHurt;
        SetFactor();
    }

    public void SetFactor()
    {
        TakeEffect |= GameManager.ins.gameModeBase.CountsThreat;
        if (GameModeTrial.Ins is { } && User.Object.Tag != LayerManager.ins.playerTag)
            (BaseHatredValue, HatredEarning) = (0, 1);
    }

    void Add(CharacterCom enemy)
    {
        if (enemy.Object.Tag != LayerManager.ins.DestructibleThing)
            HatredDict.TryAdd(enemy.characterHealth, 0);
    }

    public void OnCharacterSpawn(CharacterKind type, CharacterCom c)
    {
        if (CharacterUtility.IsEnemy(User, c))
            Add(c);
    }

    /// <summary>The table stops listening when its own fighter dies or is removed from the scene.</summary>
    public void OnCharacterDead(CharacterKind type, CharacterCom c, CharacterCom? murderer)
    {
        HatredDict.Remove(c.characterHealth);
        if (!ReferenceEquals(c.c, User.c))
            return;
        GameEvent.Ins.OnCharacterSpawn -= OnCharacterSpawn;
        GameEvent.Ins.OnCharacterDead -= OnCharacterDead;
    }

    void OnUserHurt(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        if (HatredDict.TryGetValue(murderer.characterHealth, out var hatred))
            HatredDict[murderer.characterHealth] = hatred + GameFormula.CalcHatred(User, murderer, damage);
    }

    public float GetHatred(CharacterCom target)
    {
        var taunt = User.characterBuff.buffSarcasm;
        if (taunt.isAffect && taunt.source && target.characterHealth == taunt.source.characterHealth)
            return float.PositiveInfinity;
        return TakeEffect && target.characterAttack.Hatred is { } its ? its.BaseHatredValue + HatredDict[target.characterHealth] : 0;
    }

    /// <summary>
    /// Returns the <see cref="CharacterHealth"/> of the enemy with the highest threat, or null when no threat is above 0.
    /// </summary>
    public CharacterCom? GetMaxHatredCharacter()
    {
        CharacterCom? best = null;
        var most = 0f;
        foreach (var enemy in HatredDict.Keys)
            if (GetHatred(enemy) is var hatred && hatred > most)
                (best, most) = (enemy, hatred);
        return best;
    }
}
