namespace Game;

/// <summary>The damage dealt by the heroes of one side.</summary>
public class UnionDamageStatis
{
    readonly List<HeroDamageStatis> _heroDamages = [];

    /// <summary>The side's own list, sorted by damage with the highest first.</summary>
    public List<HeroDamageStatis> HeroDamages
    {
        get
        {
            _heroDamages.Sort(static (l, r) => r.Damage.CompareTo(l.Damage));
            return _heroDamages;
        }
    }

    public void AddDamage(CharacterCom murderer, CharacterCom? suffer, float damage, bool critical, bool direct, Dictionary<string, object>? customArgs)
    {
        var hero = murderer.characterState.heroInfo!;
        foreach (var line in _heroDamages)
            if (ReferenceEquals(line.Hero, hero))
            {
                line.Damage += damage;
                return;
            }
        _heroDamages.Add(new(hero, damage));
    }
}
