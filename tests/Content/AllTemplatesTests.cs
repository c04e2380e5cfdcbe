/*
 * Gives Template the classes of the Client assembly and points the app at the built content, then
 * fails with each mistake that Template.CheckAll returns, one to a line.
 */
namespace Tests;

public class AllTemplatesTests : GameTest
{
    [Fact]
    public void No_template_has_a_mistake()
    {
        Template.AddClasses(System.Reflection.Assembly.Load("Client"));
        App.ContentFolder = Path.Combine(Repository.Root, "out", "content");
        var mistakes = Template.CheckAll();
        Assert.True(mistakes.Length == 0, string.Join('\n', mistakes));
    }
}
