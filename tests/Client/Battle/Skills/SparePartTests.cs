using System.Reflection;
using System.Text.RegularExpressions;
using Game;

namespace Tests.Battle.Skills;

/// <summary>
/// Runs each component that no skill has with nearly all its fields set: nothing may break, whoever dies. What each does is told by the
/// tests of its kind.
/// </summary>
public partial class SparePartTests : SkillTest
{
    /// <summary>What a field must hold, by its type. Everything else may keep its default.</summary>
    static readonly Dictionary<Type, string> values = new()
    {
        [typeof(SkillArg)] = "arg 0", [typeof(SkillBase)] = "skill/hit", [typeof(SkillBase[])] = "skill/hit, skill/hit, skill/hit",
        [typeof(SkillCureWhenDamageTarget[])] = "skill/hit-drink, skill/hit-drink, skill/hit-drink",
        [typeof(SceneObject)] = "effect/hit", [typeof(Material)] = "Models/Gold",
    };

    /// <summary>The component that a field must hold.</summary>
    static readonly Dictionary<Type, string> partners = new()
    {
        [typeof(MatFloatScaleByCurve)] = "<MatFloatScaleByCurve field='Curve' PropertyName='_FreezePower' active='false'/>",
        [typeof(LineRendererTarget)] = "<LineRendererTarget field='LineRenderer'/>",
    };

    [GeneratedRegex("<(Skill\\w+|SunWuKong\\w+|KuiMuLang\\w+|Move\\w+)")]
    private static partial Regex Parts { get; }

    [Fact]
    public void Each_runs_from_the_spawn_to_its_users_death()
    {
        var skills = Path.Combine(Repository.Root, "content/skill");
        var used = Directory.GetFiles(skills, "*.xml", SearchOption.AllDirectories).SelectMany(file => Parts.Matches(File.ReadAllText(file)))
            .Select(part => part.Groups[1].Value).ToHashSet();
        foreach (var type in typeof(SkillBaseAssist).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(SkillBaseAssist)) && !type.IsAbstract))
            if (!used.Contains(type.Name))
                Run(type);
    }

    void Run(Type type)
    {
        var fields = type.GetFields(BindingFlags.Public | BindingFlags.Instance);
        var settings = fields.Where(field => values.ContainsKey(field.FieldType)).Select(field => $"{field.Name}='{values[field.FieldType]}'")
            // A part that passes characters on must not pass them to itself.
            .Concat(fields.Where(field => field.FieldType == typeof(SkillAffectIndex)).Select((field, i) => $"{field.Name}='AffectIndex_{i + 1}'"));
        var template = Skill($"<SkillAffectTargetAtSpawn/><SkillAffectUserAtSpawned affectIndex='AffectIndex_2'/><{type.Name} {string.Join(' ', settings)}/>"
            + string.Concat(fields.Select(field => partners.GetValueOrDefault(field.FieldType)).Where(partner => partner is not null)));
        var user = Champion(Heroes, new(0, 9));
        var target = Champion(Enemies, new(2, 9));
        user.characterSkill.skillSlots.ForEach(slot => slot.args = [1]);
        var skill = SkillBase.SpawnSkill(template, new([2, 2, 2, 2], default)
        {
            user = user, target = target, attackEarning = 1, ClientInfo = Battle.Heroes.Skill(), skillMountPoint = user.characterSkill.mountPointsDic[MountPointType.Foot],
        }, true);
        Seconds(1);
        user.Damage(true, 10, false, target, false);
        user.Suicide();
        Seconds(.5f);
        skill.Despawn();
        foreach (var fighter in new[] { user, target })
            fighter.Object.Destroy();
        Frames();
    }
}
