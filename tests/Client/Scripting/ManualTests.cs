/*
 * Takes the first Lua block out of the manual for scripts, runs it and expects its variable
 * tickets to hold a BagItemInfo.
 */
using GameClient;

namespace Tests.Scripting;

public class ManualTests : SignedInTest
{
    [Fact]
    public void The_examples_for_writers_of_scripts_run()
    {
        var manual = File.ReadAllText(Path.Combine(Repository.Root, "content/LuaScript/README.md"));
        // Splitting at the opening fence leaves the text before it at index 0, so index 1 starts
        // with the first example.
        var example = manual.Split("```lua")[1].Split("```")[0];
        Assert.True(LuaApp.Ins.Init().DoString(example + " return tickets", "manual", out var tickets));
        Assert.IsType<BagItemInfo>(tickets);
    }
}
