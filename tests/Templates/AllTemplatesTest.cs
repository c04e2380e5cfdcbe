/*
 * Runs the template check over the content built into out/content, which must exist, after adding
 * the Client assembly's classes.
 */
namespace Tests;

public class AllTemplatesTest : GameTest
{
    [Fact]
    public void NoTemplateHasAMistake()
    {
        Template.AddClasses(System.Reflection.Assembly.Load("Client"));
        App.ContentFolder = Path.Combine(Repository.Root, "out", "content");
        var mistakes = Template.CheckAll();
        Assert.True(mistakes.Length == 0, string.Join('\n', mistakes));
    }
}
