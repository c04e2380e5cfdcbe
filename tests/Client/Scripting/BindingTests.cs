/*
 * Runs short Lua scripts that create, change and compare the game's objects, and compares the
 * value each returns with the expected one. Together they cover constructors, operators,
 * properties, generic calls, arrays and the test for missing or destroyed objects.
 */
namespace Tests.Scripting;

public class BindingTests : ScriptTest
{
    /// <summary>
    /// Arrays count from 0 as in C#: with a[1] set to 5, the sum a[0] + a[1] + #a is 0 + 5 + 3 = 8.
    /// </summary>
    [Theory]
    [InlineData("return 1 + 1", 2)]
    [InlineData("return '晓钟' .. '录'", "晓钟录")]
    [InlineData("return Engine.Vector3(1, 2, 3).Y", 2.0)]
    [InlineData("return Engine.Vector3(1, 2.5, 3).Y", 2.5)]
    [InlineData("return (Engine.Vector3(1, 2, 3) + Engine.Vector3.One).Z", 4.0)]
    [InlineData("return Engine.SceneObject('a').Name", "a")]
    [InlineData("local o = Engine.SceneObject('a') o.Name = 'b' return o.Name", "b")]
    [InlineData("local o = Engine.SceneObject('a') return o.Place.Object == o", true)]
    [InlineData("return math.type(GameClient.EventEnum.AllEvent)", "integer")]
    [InlineData("return typeof('Engine.Text') == cstype(Engine.Text)", true)]
    [InlineData("return typeof('No.Such')", null)]
    [InlineData("return Engine.SceneObject('a'):Add(Engine.Button).Object.Name", "a")]
    [InlineData("local a = array(typeof('System.Int32'), 3) a[1] = 5 return a[0] + a[1] + #a", 8)]
    [InlineData("local sum = 0 for item in each(array(typeof('System.Int32'), 3)) do sum = sum + item + 1 end return sum", 3)]
    [InlineData("return isnull(nil) and isnull(5) and not isnull(Engine.SceneObject(''))", true)]
    [InlineData("local o = Engine.SceneObject('') o:DestroyNow() return isnull(o)", true)]
    public void Scripts_use_the_game_s_classes(string script, object? result) => Assert.Equal(result, Run(script));
}
