namespace Game;

/// <summary>Preloads the models of a fight, lists the living characters by side and searches them for targets.</summary>
[EvenSteps]
public class CharacterManager : Singleton<CharacterManager>
{
    /// <summary>The <see cref="CharacterState"/> of every living character by side. Sides are in the order of their first spawn.</summary>
    public static readonly Dictionary<CharacterUnion, List<CharacterCom>> allCharacters = [];

    /// <summary>All of them who can be seen.</summary>
    internal static IEnumerable<CharacterCom> Fighters
    {
        get
        {
            foreach (var side in allCharacters.Values)
                foreach (var fighter in side)
                    if (fighter && fighter.Object.Active && fighter.characterHealth.isAlive)
                        yield return fighter;
        }
    }

    /// <summary>Lists from earlier search results, kept for reuse.</summary>
    static readonly Stack<List<CharacterCom>> spare = [];

    public readonly Dictionary<string, CharacterCom> preloadedCharacter = [];
    public readonly Dictionary<string, SkillBase?> preloadedSkillBase = [];

    CharacterCom? slain;
    int slainIn;

    /// <summary>Who has been slain in this step, if anybody.</summary>
    public CharacterCom? Slain => slainIn == Time.Step ? slain : null;

    /// <summary>
    /// How much farther apart fighters keep along their court than across it. Blades must still reach. It is the same for every view, because how a fight is
    /// shown mustn't change how it ends.
    /// </summary>
    public float Depth = .5f;

    /// <summary>Factors on the size and life of an enemy that has a hero's model.</summary>
    public float enemyScaleWhenIsHero = 1.2f, enemyHealthFactorWhenIsHero = 5;

    protected override void OnStarted()
    {
        GameEvent.Ins.OnCharacterSpawn += static (_, character) => TryAddCharacter(character.characterState);
        GameEvent.Ins.OnCharacterDead += (_, character, murderer) =>
        {
            allCharacters.GetValueOrDefault(character.characterState.union)?.Remove(character.characterState);
            if (!murderer || murderer.c == character.c)
                return;
            slain = character;
            slainIn = Time.Step;
        };
    }

    protected override void OnFrame()
    {
        var along = GameManager.ins.gameModeBase.Ahead;
        // The rows of a marching team are closer together than that.
        Navigation.Sight = GameManager.ins.NotInBattle ? Vector2.Zero : new Vector2(along.X, along.Z).Normalized * Depth;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Navigation.Sight = Vector2.Zero;
        allCharacters.Clear();
        preloadedCharacter.Clear();
    }

    public static void TryAddCharacter(CharacterState c)
    {
        if (!allCharacters.TryGetValue(c.union, out var side))
            allCharacters.Add(c.union, side = []);
        if (!side.Contains(c))
            side.Add(c);
    }

    /// <summary>Loads the models of a fight and their skills before it begins.</summary>
    public void LoadPreloadPrefabs(List<string> names)
    {
        foreach (var name in names)
        {
            if (preloadedCharacter.ContainsKey(name))
                continue;
            var prefab = UResources.Load<SceneObject>("hero/" + name);
            var character = prefab ? prefab.Get<Character>() : null;
            if (!character)
                throw new InvalidOperationException($"hero/{name} is no character.");
            preloadedCharacter.Add(name, character.characterState);
            foreach (var slot in character.characterAttack.AttackSlots)
                Preload(slot.skillObjectName);
            foreach (var slot in character.characterSkill.skillSlots)
                Preload(slot.skillObjectName);
        }
    }

    void Preload(string skillName)
    {
        if (skillName == "") // The slot gets its skill from the hero later.
            return;
        var skill = GameObjectUtility.LoadSkillFromUpdate(skillName);
        if (!skill)
            return;
        preloadedSkillBase[skillName] = skill;
        if (skill.needPreload)
            Pool.DespawnSkill(Pool.SpawnSkill(skill.Object));
    }

    /// <summary>A loaded character, from whom others are copied.</summary>
    internal Character Preloaded(string name) => preloadedCharacter[name].Object.Get<Character>()!;

    /// <summary>A new copy of a loaded character.</summary>
    public SceneObject InsCharacterFromPreload(string name, Vector3 pos, Quaternion rot) => preloadedCharacter[name].Object.Clone(pos, rot);

    public SkillBase? GetPreloadSkill(string name)
    {
        if (!preloadedSkillBase.TryGetValue(name, out var skill))
            preloadedSkillBase.Add(name, skill = GameObjectUtility.LoadSkillFromUpdate(name));
        return skill;
    }

    /// <summary>Returns new lists of the allies of <paramref name="c"/>, including itself and excluding destructible things.</summary>
    public Dictionary<CharacterUnion, List<CharacterCom>> GetAllAlly(CharacterCom c) => SidesOf(c.characterAttack.allyUnion);
    public Dictionary<CharacterUnion, List<CharacterCom>> GetAllEnemy(CharacterCom c) => SidesOf(c.characterAttack.enemyUnion);

    static Dictionary<CharacterUnion, List<CharacterCom>> SidesOf(CharacterUnion union)
    {
        var sides = new Dictionary<CharacterUnion, List<CharacterCom>>();
        foreach (var (side, characters) in allCharacters)
            if (CharacterUtility.IsInUnion(side, union))
                sides.Add(side, characters.FindAll(static character => !IsThing(character)));
        return sides;
    }

    static bool IsThing(CharacterCom c) => c.Object.Tag == LayerManager.ins.DestructibleThing;

    public CharacterCom? GetAliveAlly(CharacterCom c) =>
        Least(c, c.characterAttack.allyUnion, static (_, other) => other.characterHealth.isAlive ? 0 : float.PositiveInfinity);

    /// <summary>Returns the player's first living hero.</summary>
    public CharacterCom? GetAliveAlly() => Hero.CurrentAliveLeader;

    public CharacterCom? FindNearstEneny(CharacterCom c) =>
        Least(c, c.characterAttack.enemyUnion, static (c, other) => Vector3.Distance(c.transform.Position, other.transform.Position));
    public CharacterCom? FindHighestHealthEnemy(CharacterCom c) =>
        Least(c, c.characterAttack.enemyUnion, static (_, other) => OfLiving(other, -other.characterHealth.HP));
    public CharacterCom? FindLowestHealthEnemy(CharacterCom c) =>
        Least(c, c.characterAttack.enemyUnion, static (_, other) => OfLiving(other, other.characterHealth.HP));
    public CharacterCom? FindLowestPctHealthEnemy(CharacterCom c) =>
        Least(c, c.characterAttack.enemyUnion, static (_, other) => OfLiving(other, other.characterHealth.HP / other.characterHealth.HPMax));

    /// <summary>The result may be <paramref name="c"/> itself.</summary>
    public CharacterCom? FindLowestPctHealthTeam(CharacterCom c) =>
        Least(c, c.characterAttack.allyUnion, static (_, other) => OfLiving(other, other.characterHealth.HP / other.characterHealth.HPMax));

    static float OfLiving(CharacterCom c, float key) => c.characterHealth.HP > 0 ? key : float.PositiveInfinity;

    /// <summary>Returns the first character with the lowest key. Characters whose key is infinite are skipped.</summary>
    static CharacterCom? Least(CharacterCom c, CharacterUnion union, Func<CharacterCom, CharacterCom, float> key)
    {
        CharacterCom? best = null;
        var least = float.PositiveInfinity;
        foreach (var (side, characters) in allCharacters)
            if (CharacterUtility.IsInUnion(side, union))
                foreach (var character in characters)
                    if (!IsThing(character) && key(c, character) is var found && found < least)
                        (best, least) = (character, found);
        return best;
    }

    /// <summary>
    /// Finds all characters and destructible things that touch a sphere. The dictionary and its lists are cleared and reused.
    /// </summary>
    public void OverlapSphere(Vector3 pos, float radius, CharacterUnion union, ref Dictionary<CharacterUnion, List<CharacterCom>> outDic) =>
        Overlap(pos, radius, Vector3.Zero, 360, union, outDic);

    public Dictionary<CharacterUnion, List<CharacterCom>> OverlapSphere(Vector3 pos, float radius, CharacterUnion union)
    {
        var found = new Dictionary<CharacterUnion, List<CharacterCom>>();
        OverlapSphere(pos, radius, union, ref found);
        return found;
    }

    /// <summary>Finds the characters in a sphere that stand within half the angle of the centre's forward direction.</summary>
    public void OverlapSector(Place center, float radius, float angle, CharacterUnion union, ref Dictionary<CharacterUnion, List<CharacterCom>> outDic) =>
        Overlap(center.Position, radius, center.Forward, angle, union, outDic);

    public Dictionary<CharacterUnion, List<CharacterCom>> OverlapSector(Place center, float radius, float angle, CharacterUnion union)
    {
        var found = new Dictionary<CharacterUnion, List<CharacterCom>>();
        OverlapSector(center, radius, angle, union, ref found);
        return found;
    }

    static void Overlap(Vector3 pos, float radius, Vector3 forward, float angle, CharacterUnion union, Dictionary<CharacterUnion, List<CharacterCom>> into)
    {
        foreach (var used in into.Values)
        {
            used.Clear();
            spare.Push(used);
        }
        into.Clear();
        foreach (var (side, characters) in allCharacters)
        {
            if (!CharacterUtility.IsInUnion(side, union))
                continue;
            var found = spare.Count > 0 ? spare.Pop() : [];
            foreach (var character in characters)
            {
                if (!character)
                {
                    Log.Warning("角色列表中出现了奇怪的丢失");
                    continue;
                }
                var way = character.transform.Position - pos;
                if (character.Object.Active && way.Length <= radius + character.characterHealth.skinRadius
                    && (angle >= 360 || Maths.Angle(way, forward) <= angle * .5f))
                    found.Add(character);
            }
            if (found.Count > 0)
                into.Add(side, found);
            else
                spare.Push(found);
        }
    }
}
