namespace GameClient;

/// <summary>The heroes and their slots for one kind of battle.</summary>
public partial class TeamInfo
{
    int herosLimit = 5;

    /// <summary>In battle order; empty slots are null.</summary>
    public readonly List<HeroInfo?> Heros = [];

    /// <summary>The combos that its heroes form.</summary>
    public List<ComboSkillInfo>? ComboSkillList;

    public TeamInfo() => Reset();

    /// <param name="json">Only "Heros" is read.</param>
    public TeamInfo(JObject json) => LoadHero(json["Heros"].AsArray());

    /// <summary>Copies a team, keeping only heroes that the player still owns.</summary>
    public TeamInfo(TeamInfo other)
    {
        foreach (var hero in other.Heros)
            Heros.Add(hero != null && Client.Me.GetMyHero(hero.Data.ID) != null ? hero : null);
        herosLimit = other.herosLimit;
        AutoArrange = other.AutoArrange;
    }

    /// <summary>The number of slots; below 1 there are as many slots as heroes.</summary>
    public int HerosLimit
    {
        get => herosLimit;
        set
        {
            if (value == herosLimit)
                return;
            herosLimit = value;
            EnsureAmount();
        }
    }

    /// <summary>Heroes close up, and those in armour stand in front. Otherwise each stays in the slot where the player put it.</summary>
    public bool AutoArrange { get; init; } = true;

    public HeroInfo? Leader => GetHero(0);
    public int ActualCount => Heros.Count(hero => hero != null);
    public int TotalCount => Heros.Count;
    public int TotalBattlePoint => Heros.Sum(hero => hero?.BattlePoint ?? 0);
    public bool HasWorkingHero => Heros.Exists(hero => hero is { IsWorking: true });
    public bool HasInHookHero => Heros.Exists(hero => hero is { IsInHook: true });

    public HeroInfo? GetHero(int index) => index >= 0 && index < Heros.Count ? Heros[index] : null;

    /// <param name="heroId">The id of a <see cref="HeroData"/>.</param>
    public bool IsInTeam(int heroId)
    {
        foreach (var hero in Heros)
            if (hero?.Data.ID == heroId)
                return true;
        return false;
    }

    /// <summary>Removes all heroes.</summary>
    public void Reset()
    {
        Heros.Clear();
        EnsureAmount();
    }

    public void EnsureAmount()
    {
        if (herosLimit < 1)
        {
            Heros.RemoveAll(hero => hero == null);
            return;
        }
        while (Heros.Count < herosLimit)
            Heros.Add(null);
        Heros.RemoveRange(herosLimit, Heros.Count - herosLimit);
    }

    public void EnsureArrange()
    {
        if (!AutoArrange)
            return;
        for (var empty = Heros.RemoveAll(hero => hero == null); empty > 0; empty--)
            Heros.Add(null);
    }

    void Settle()
    {
        EnsureArrange();
        EnsureAmount();
        FindComboSkill();
    }

    /// <summary>Puts one of the player's heroes into a slot by id.</summary>
    public int SetHero(int heroID, int index) => SetHero(Client.Me.GetMyHero(heroID), index);

    /// <param name="index">-1 for the first empty slot.</param>
    /// <returns>The slot, or -1 if the hero was not placed.</returns>
    public int SetHero(HeroInfo? hero, int index)
    {
        if (hero == null)
            return -1;
        if (index < 0)
            return AddHero(hero);
        if (index < Heros.Count)
            Heros[index] = hero;
        else if (herosLimit == 0 && index == Heros.Count)
            Heros.Add(hero);
        else
            return -1;
        EnsureArrange();
        FindComboSkill();
        return index;
    }

    int AddHero(HeroInfo hero)
    {
        var place = Heros.IndexOf(null);
        if (place >= 0)
        {
            Heros[place] = hero;
            EnsureArrange();
            FindComboSkill();
            SortHeros();
            return Heros.IndexOf(hero);
        }
        if (herosLimit != 0)
            return -1;
        Heros.Add(hero);
        FindComboSkill();
        return Heros.Count - 1;
    }

    /// <summary>Returns false if the slot is empty.</summary>
    public bool RemoveHero(int index)
    {
        if (GetHero(index) == null)
            return false;
        Heros[index] = null;
        Settle();
        return true;
    }

    public void RemoveHero(HeroInfo hero) => RemoveHero(Heros.IndexOf(hero));

    /// <summary>Moves the hero in slot j to the earlier slot i and shifts those in between.</summary>
    public void SwapHeroPos(int i, int j)
    {
        var hero = Heros[j];
        Heros.RemoveAt(j);
        Heros.Insert(i, hero);
    }

    public void SetHeros(List<HeroInfo?> heros)
    {
        var copy = heros.ToArray();
        Heros.Clear();
        Heros.AddRange(copy);
        Settle();
    }

    /// <param name="array">The player's heroes as ids, other players' heroes as objects, and empty slots as null.</param>
    public void LoadHero(JArray array)
    {
        Heros.Clear();
        foreach (var entry in array)
        {
            if (entry is JObject hero)
                Heros.Add(new(hero));
            else if (entry.GetInt() is { } id)
                Heros.Add(Client.Me.GetMyHero(id));
            else if (entry is JNull)
                Heros.Add(null);
        }
        Settle();
    }

    public void LoadHero(List<int?> ids)
    {
        Heros.Clear();
        foreach (var id in ids)
            if (id is { } known)
                Heros.Add(Client.Me.GetMyHero(known));
        Settle();
    }

    /// <summary>Sorts armoured heroes first, strongest in front, and then the others by ascending range.</summary>
    public virtual void SortHeros()
    {
        if (!AutoArrange)
            return;
        for (var i = 0; i < Heros.Count; i++)
            for (var j = i + 1; j < Heros.Count; j++)
                if (Heros[i] is { } first && Heros[j] is { } second && GoesBefore(second, first))
                    SwapHeroPos(i, j);
    }

    static bool GoesBefore(HeroInfo one, HeroInfo other) => (IsArmoured(one), IsArmoured(other)) switch
    {
        (true, true) => one.BattlePoint > other.BattlePoint,
        (false, false) => one.Data.Data.AttackRange < other.Data.Data.AttackRange,
        (var armoured, _) => armoured,
    };

    internal static bool IsArmoured(HeroInfo hero) => hero.Data.Data.Career.ID >= (int)CareerType.PArmor;

    /// <summary>Whether both teams have the same heroes in the same slots.</summary>
    public bool IsSame(TeamInfo other)
    {
        if (Heros.Count != other.Heros.Count)
            return false;
        for (var i = 0; i < Heros.Count; i++)
            if (Heros[i]?.Data.ID != other.Heros[i]?.Data.ID)
                return false;
        return true;
    }

    /// <summary>Gives the other team the same heroes.</summary>
    public void ApplyTo(TeamInfo other)
    {
        if (other == this)
            return;
        other.Heros.Clear();
        other.Heros.AddRange(Heros);
        other.herosLimit = herosLimit;
    }

    /// <summary>Returns the hero id of each slot for the server, with null for an empty slot or a duplicate.</summary>
    public List<int?> GetIDList()
    {
        var ids = new List<int?>();
        foreach (var hero in Heros)
            ids.Add(hero != null && !ids.Contains(hero.Data.ID) ? hero.Data.ID : null);
        return ids;
    }

    public JObject ToJson() => new()
    {
        ["AutoArrange"] = AutoArrange,
        ["Heros"] = JArray.From(Heros.Where(hero => hero != null), hero => hero!.ToJson()),
    };

    public string ToJsonStr() => ToJson().ToString();

    /// <summary>Writes the format that the constructor reads.</summary>
    public string ToJsonStrWithHeroID() => new JObject
    {
        ["AutoArrange"] = AutoArrange,
        ["HerosLimit"] = herosLimit,
        ["Heros"] = JArray.From(Heros.Where(hero => hero != null), hero => hero!.Data.ID),
    }.ToString();

    /// <summary>Finds the combos that the heroes form and applies them to the team.</summary>
    public void FindComboSkill()
    {
        ComboSkillList = Client.Skill.GetComboSkillList(Heros);
        foreach (var hero in Heros)
            hero?.LoadComboSkills(ComboSkillList);
    }

    /// <summary>Applies the combos that the server reports for another player's team.</summary>
    public void LoadOwnComboSkill(List<ComboSkillInfo> combos)
    {
        foreach (var hero in Heros)
            hero?.LoadOwnComboSkills(combos);
    }
}
