/*
 * Checks that names in the repository's tables and activity files lead to something the client can
 * find. TableRows and ActivityObjects turn both sources into Entry records of column names and
 * texts, and Exists picks a check by the column's name. Columns without a check pass, so a new
 * kind of name is covered only once Exists has a case for it. The other tests look for the sounds
 * that the code names, the pictures of the heroes and the sprites of their blows.
 */
using System.Text.Json.Nodes;
using ContentBuilder;
using ContentBuilder.Tables;
using GameClient;
using GameUI;
using ZorvPlugin.UI;

namespace Tests;

/// <summary>
/// Tables and activity files name conditions, screens, scenes, sounds, pictures and templates. The game passes over most unknown
/// names quietly, so a misspelt one would only show as a task that never ends or a button that does nothing.
/// </summary>
public class NameTests : SignedInTest
{
    static readonly string content = Path.Combine(Repository.Root, "content");

    /// <summary>A table's row or an object of an activity file, with its values as text.</summary>
    sealed record Entry(string Table, string Place, Dictionary<string, string> Values)
    {
        /// <summary>
        /// A missing column reads as empty text, so a check may ask for a companion such as
        /// TaskParam without knowing whether the entry has one.
        /// </summary>
        public string this[string column] => Values.GetValueOrDefault(column, "");
    }

    [Fact]
    public void Everything_that_the_data_names_exists()
    {
        // Empty cells name nothing and are passed over. The message gives the place, the column
        // and the unknown name.
        var unknown =
            from entry in TableRows().Concat(ActivityObjects())
            from cell in entry.Values
            where cell.Value != "" && !Exists(entry, cell.Key, cell.Value)
            select $"{entry.Place}: {cell.Key} {cell.Value}";

        Assert.False(unknown.Any(), string.Join('\n', unknown));
    }

    /// <summary>
    /// None is the one name that must have no sound. The test fails if another lacks its sound, and
    /// also if None gets one.
    /// </summary>
    [Fact]
    public void Every_sound_that_the_code_names_exists() =>
        Assert.Equal([nameof(AudioName.None)], Enum.GetNames<AudioName>().Where(name => !IsSound(name)));

    /// <summary>Whoever can be called stands in the field guide, and is drawn flat in many places.</summary>
    [Fact]
    public void Every_hero_whom_players_can_call_can_be_seen()
    {
        var guide = Resources.Load<SceneObject>("UI/Dialog/Character/HeroField")!.GetAllBelow<HeroFieldItem>(hidden: true).Select(item => item.ID);
        var heroes = TableRows().Where(row => row.Table == "HeroField").Select(row => int.Parse(row["ID"])).ToList();

        // Both sides are sorted, so only the order may differ: a missing, surplus or doubled hero
        // fails.
        Assert.Equal(heroes.Order(), guide.Order());
        Assert.All(heroes.Select(id => Client.Hero.GetBaseData(id)!.Prefab), look => Assert.True(Sprite.Find($"doll-{look}") && Sprite.Find($"blink-{look}") && Sprite.Find($"laugh-{look}"), look));
    }

    [Fact]
    public void The_blows_of_every_figure_can_be_seen() =>
        Assert.All(Engine.Look.All, look => Assert.True(Sprite.Find(look.Thrown) && Sprite.Find(look.Burst) && Sprite.Find(look.Finish), look.Name));

    /// <summary>One knows each hero by what breaks open behind whom he strikes.</summary>
    [Fact]
    public void No_two_heroes_strike_alike()
    {
        // Distinct counts a look once even if several heroes have it. Two different looks with the
        // same Burst and Strokes then fall into one group and fail.
        var heroes = TableRows().Where(row => row.Table == "HeroField").Select(row => Engine.Look.Find(Client.Hero.GetBaseData(int.Parse(row["ID"]))!.Prefab)!).Distinct();

        Assert.Empty(heroes.GroupBy(look => (look.Burst, look.Strokes)).Where(alike => alike.Count() > 1).Select(alike => string.Join(' ', alike.Select(look => look.Name))));
    }

    /// <summary>
    /// The cases are tried from top to bottom, and one whose condition fails passes the value on.
    /// An Icon that is no number thus goes on to the picture path and, if it is none, to the last
    /// case, which accepts it. Some names are checked with a companion cell: RequireType_1 takes
    /// its parameter from RequireParam_1. A Condition of "a|b" must yield two parsed conditions, so
    /// one that is dropped in parsing shows up as a smaller count.
    /// </summary>
    bool Exists(Entry entry, string column, string name) => column switch
    {
        "TaskType" => IsCondition(name, entry["TaskParam"]),
        "RequireType_1" or "RequireType_2" => IsCondition(name, entry[column.Replace("Type", "Param")]),
        "GotoViewName" => name == "url" || GoToTable.Knows(name, entry["GotoViewArgs"]),
        "DoTaskType" => GoToTable.Knows(name, entry["DoTaskParam"]),
        "Func" or "RequireFunc" => Client.FuncMgr.GetFunc(name) != null,
        "ItemType" => Enum.IsDefined((ItemType)int.Parse(name)),
        "SceneName" => Scenes.CanLoad(name),
        "BgMusic" or "AudioName" => IsSound(name),
        "Icon" or "BGImage" or "BgImage" when int.TryParse(name, out var id) => id == 0 || Client.Icon[id] != Client.Icon.NullIcon,
        "SpriteName" => IsSprite(entry["AtlasName"], name),
        "Condition" => EffectOf(entry).conditions.Count == name.Split('|').Length,
        "Effect" when entry.Table == "SpecialEffect" => EffectOf(entry) is not DamageEffect
            || name is "AddDamage" or "AddDamagePct" or "ReduceDamage" or "ReduceDamagePct",
        "ChestPrefab" => IsTemplate(name),
        "Prefab" => entry.Table switch
        {
            "HeroData" => IsTemplate("hero/" + name),
            "HeroSkill" => !Client.Skill[int.Parse(entry["ID"])]!.IsGameSkill || IsTemplate("skill/" + name),
            _ => IsTemplate(name),
        },
        _ when name.Split('/') is ["", "picture", var picture] =>
            File.Exists(Path.Combine(BuiltContent.Folder, "sprites", "activities", picture + "@1.qoi")),
        _ => true,
    };

    /// <summary>
    /// The parameter is passed along with the name, and a NullTaskChecker in answer means that the
    /// condition is unknown.
    /// </summary>
    static bool IsCondition(string name, string parameter) => TaskChecker.CreateChecker(name, parameter, 1, null) is not NullTaskChecker;

    static bool IsSound(string name) => Resources.Load<Sound>("Audio/" + name);

    /// <summary>
    /// Where the atlas loads, the sprite must be in it. Only without such an atlas is the name
    /// tried as a single sprite in a folder. The var pattern matches null too, so it is the test
    /// after it that decides.
    /// </summary>
    static bool IsSprite(string atlasName, string name) => Resources.Load<AtlasData>("Atlas/" + atlasName) is var atlas && atlas
        ? atlas.GetSpriteByName(name)
        : Resources.Load<Sprite>($"UI_NotAtlas_Resources/{atlasName}/{name}");

    /// <summary>
    /// Works only for entries with a numeric ID: without that column the text is empty and
    /// int.Parse throws.
    /// </summary>
    static SpecialEffect EffectOf(Entry entry) => Client.Skill.GetSpecialEffect(int.Parse(entry["ID"]))!;

    static bool IsTemplate(string path) => Resources.Load<SceneObject>(path);

    /// <summary>
    /// Files with the same name before the first dot form one table. An empty value becomes empty
    /// text, which the test of names then skips.
    /// </summary>
    static IEnumerable<Entry> TableRows() =>
        from files in Directory.GetFiles(Path.Combine(content, "tables"), "*.csv").GroupBy(file => Path.GetFileName(file).Split('.')[0])
        let table = Table.Read(files.Key, files, new Report())
        from row in table.Rows
        select new Entry(table.Name, $"{Path.GetFileName(row.File)}({row.Line})",
            table.Columns.Zip(row.Values).ToDictionary(cell => cell.First.Name, cell => $"{cell.Second}"));

    /// <summary>
    /// The table name stays empty, so cases that depend on a table do not apply to these objects. A
    /// nested object or array becomes its JSON text as a value, and is also listed as entries of
    /// its own by Objects.
    /// </summary>
    static IEnumerable<Entry> ActivityObjects() =>
        from file in Directory.GetFiles(Path.Combine(content, "activities"), "*.json", SearchOption.AllDirectories)
        from json in Objects(JsonNode.Parse(File.ReadAllText(file)))
        select new Entry("", Path.GetFileName(file), json.ToDictionary(member => member.Key, member => $"{member.Value}"));

    /// <summary>
    /// Yields an object first and then those nested in it at any depth, so {"a": {"b": 1}} gives
    /// two. Arrays are only passed through, while plain values and null give nothing.
    /// </summary>
    static IEnumerable<JsonObject> Objects(JsonNode? node) => node switch
    {
        JsonObject json => json.SelectMany(member => Objects(member.Value)).Prepend(json),
        JsonArray array => array.SelectMany(Objects),
        _ => [],
    };
}
