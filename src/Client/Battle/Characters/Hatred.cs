namespace Game;

/// <summary>
/// Whom a fighter hates how much: enemies by the damage that they have done to it, and by their own nature. Who taunts it is
/// hated most. In some modes nothing but taunts counts.
/// </summary>
public class Hatred
{
    public readonly CharacterCom User;

    /// <summary>How much its enemies hate it from the start, and for each point of its damage.</summary>
    public float BaseHatredValue, HatredEarning;

    /// <summary>Whether more than taunts counts.</summary>
    public bool TakeEffect;

    /// <summary>By the enemies' <see cref="CharacterHealth"/>.</summary>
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
        user.characterHealth.doDeath += OnUserDead;
        user.characterHealth.doHurt += OnUserHurt;
        SetFactor();
    }

    public void SetFactor()
    {
        var mode = GameManager.ins.GameMode;
        TakeEffect |= mode is GameMode.Campaign or GameMode.Arena or GameMode.Trial;
        if (mode == GameMode.Trial && User.Object.Tag != LayerManager.ins.playerTag)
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

    public void OnCharacterDead(CharacterKind type, CharacterCom c, CharacterCom? murderer) => HatredDict.Remove(c.characterHealth);

    void OnUserDead(CharacterCom murderer)
    {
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

    /// <summary>The <see cref="CharacterHealth"/> of the most hated enemy; none when it hates nobody.</summary>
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
