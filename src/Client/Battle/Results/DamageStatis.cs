namespace Game;

/// <summary>Counts the damage that each hero of each side deals in a fight. Every spawned hero has an entry.</summary>
public class DamageStatis
{
    public readonly Dictionary<CharacterUnion, UnionDamageStatis> DamageStatisUnions = [];

    double since = Time.Now, last = Time.Now;
    bool isStopped;

    /// <param name="over">The counts of a fight that is over, which stay until <see cref="Restart"/>.</param>
    public DamageStatis(DamageStatis? over = null)
    {
        if (over != null)
            (DamageStatisUnions, since, last, isStopped) = (over.DamageStatisUnions, over.since, over.last, true);
        GameEvent.Ins.OnCharacterSpawn += OnCharacterSpawn;
        GameEvent.Ins.onCharacterHurt += OnCharacterHurt;
    }

    /// <summary>The time from the start of counting to the last hit.</summary>
    public float Seconds => (float)(last - since);

    /// <summary>Resets the counts to zero for the characters now present.</summary>
    public void Restart()
    {
        isStopped = false;
        since = last = Time.Now;
        DamageStatisUnions.Clear();
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var character in side)
                OnCharacterSpawn(default, character);
    }

    /// <summary>Keeps the counts of a fight that is over, while the characters go on to others, until <see cref="Restart"/>.</summary>
    public void Stop() => isStopped = true;

    public List<HeroDamageStatis> MineDamages => DamagesOf(CharacterUnion.Union_2);
    public List<HeroDamageStatis> EnemyDamages => DamagesOf(CharacterUnion.Union_4);

    public float MineTotalDamage
    {
        get
        {
            var total = 0f;
            foreach (var line in MineDamages)
                total += line.Damage;
            return total;
        }
    }

    List<HeroDamageStatis> DamagesOf(CharacterUnion union) => DamageStatisUnions.GetValueOrDefault(union)?.HeroDamages ?? [];

    void OnCharacterSpawn(CharacterKind type, CharacterCom character)
    {
        if (isStopped)
            return;
        var union = character.characterState.union;
        if (!DamageStatisUnions.TryGetValue(union, out var side))
            DamageStatisUnions.Add(union, side = new());
        side.AddDamage(character, null, 0, false, false, null);
    }

    void OnCharacterHurt(CharacterCom murderer, CharacterCom suffer, float damage, bool critical, bool direct, Dictionary<string, object>? customArgs)
    {
        if (isStopped)
            return;
        last = Time.Now;
        if (DamageStatisUnions.TryGetValue(murderer.characterState.union, out var side))
            side.AddDamage(murderer, suffer, damage, critical, direct, customArgs);
    }
}
