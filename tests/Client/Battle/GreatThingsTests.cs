using GameClient;

namespace Tests.Battle;

using Look = Engine.Look;

public sealed class GreatThingsTests : BattleTest
{
    [Fact]
    public void What_a_great_skill_moves_can_be_built_for_everybody()
    {
        var stages = Directory.GetFiles(Path.Combine(BuiltContent.Folder, "effect"), "stage-*.xml");
        HashSet<string> things = [.. from stage in stages
                                     from kind in Resources.Load<SceneObject>($"effect/{Path.GetFileNameWithoutExtension(stage)}")!.GetAllBelow<GreatThings>(hidden: true)
                                     select kind.Thing];
        Assert.Contains("wp", things);
        foreach (var look in Look.All)
            foreach (var name in things)
                if (look.Thing(name) is { } thing)
                    Assert.True(thing.Triangles > 0, $"{look.Name} has an empty {name}");
                else
                    Assert.True(look.Text(name) is null or "none", $"{look.Name} lacks its {name}");
    }
}
